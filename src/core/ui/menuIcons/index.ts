export { IconTile, type IconTileProps } from './IconTile';
export { getIconArr, MenuTile, type MenuTileProps } from './MenuTile';
