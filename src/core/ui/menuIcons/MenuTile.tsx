import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '../theme';
import { groupColors, type MenuPicture, menuPictures } from './menuPictures';

const byCode = new Map(
  menuPictures.flatMap((picture) => picture.codes.map((code) => [code, picture] as const)),
);
const fallback: MenuPicture = menuPictures[0];

export interface MenuTileProps {
  /** A menu entry's icon code; one that no picture has gives the first picture. */
  code?: string;
  size?: number;
}

/** A solid tile starts something, a pale one looks something up. */
export function MenuTile({ code = '', size = 40 }: MenuTileProps) {
  const { icon: Icon, group, starts } = byCode.get(code) ?? fallback;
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
