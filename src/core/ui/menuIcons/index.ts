export { IconTile, type IconTileProps } from './IconTile';
export { getIconArr, MenuTile } from './MenuTile';
