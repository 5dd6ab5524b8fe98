import type { LucideIcon } from 'lucide-react-native';
import { StyleSheet, View } from 'react-native';
import { colors, radius } from '../theme';
import { groupColors, type MenuGroup } from './menuPictures';

export interface IconTileProps {
  icon: LucideIcon;
  group: MenuGroup;
  /** Solid: it starts something. Pale: it looks something up. */
  starts?: boolean;
}

export function IconTile({ icon: Icon, group, starts }: IconTileProps) {
  const { solid, pale } = groupColors[group];
  return (
    <View style={[styles.tile, { backgroundColor: starts ? solid : pale }]}>
      <Icon size={22} strokeWidth={1.9} color={starts ? colors.white : solid} />
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { width: 40, height: 40, borderRadius: radius.tile, alignItems: 'center', justifyContent: 'center' },
});
