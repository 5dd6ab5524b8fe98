export { getIconArr, MenuTile, type MenuTileProps } from './MenuTile';
