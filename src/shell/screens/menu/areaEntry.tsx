import type { LucideIcon } from 'lucide-react-native';
import { openRoute, type RouteName } from '@/core/nav';
import type { IconGridItem } from '@/core/ui';
import { IconTile, type IconTileProps } from '@/core/ui/menuIcons';
import type { MenuType } from '../../rules/mayOpen';

/** A fixed way into an area of the client, with a picture of its own. */
export interface AreaEntry {
  /** What the service grants. */
  key: string;
  /** The key unless given. */
  text?: string;
  /** The route; the key unless given. */
  name?: RouteName;
  /** A route inside the one that opens. */
  screen?: string;
  menuType?: MenuType;
  icon: LucideIcon;
  group: IconTileProps['group'];
  starts?: true;
}

export function openArea({ key, name = key as RouteName, screen }: AreaEntry): void {
  openRoute(name, screen ? { screen } : undefined);
}

export function areaTile({ key, text = key, icon, group, starts }: AreaEntry): IconGridItem {
  return { key, label: text, icon: <IconTile icon={icon} group={group} starts={starts} /> };
}
