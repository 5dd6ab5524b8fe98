import type { LucideIcon } from 'lucide-react-native';
import { StyleSheet, View } from 'react-native';
import { colors } from '../theme';
import { groupColors, type MenuGroup } from './menuPictures';

export interface IconTileProps {
  icon: LucideIcon;
  group: MenuGroup;
  /** Solid: it starts something. Pale: it looks something up. */
  starts?: boolean;
  size?: number;
}

export function IconTile({ icon: Icon, group, starts, size = 40 }: IconTileProps) {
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

const styles = StyleSheet.create({ tile: { alignItems: 'center', justifyContent: 'center' } });
