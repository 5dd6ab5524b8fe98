import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '../theme';
import { groupColors, pictureOf } from './menuPictures';

export interface MenuTileProps {
  /** A menu entry's icon code. */
  code?: string;
  size?: number;
}

/** A solid tile starts something, a pale one looks something up. */
export function MenuTile({ code, size = 40 }: MenuTileProps) {
  const { icon: Icon, group, starts } = pictureOf(code);
  const { solid, pale } = groupColors[group];
  return (
    <View
      style={[
        styles.tile,
        { width: size, height: size, borderRadius: size / 4, backgroundColor: starts ? solid : pale },
      ]}
    >
      <Icon size={size * 0.55} strokeWidth={1.9} color={starts ? colors.white : solid} />
    </View>
  );
}

/** The picture of a menu entry. */
export function getIconArr(code?: string): ReactElement {
  return <MenuTile code={code} />;
}

const styles = StyleSheet.create({ tile: { alignItems: 'center', justifyContent: 'center' } });
