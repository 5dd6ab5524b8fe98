import type { ReactElement } from 'react';
import { IconTile } from './IconTile';
import { pictureOf } from './menuPictures';

/** `code` is a menu entry's icon code. */
export const MenuTile = ({ code }: { code?: string }) => <IconTile {...pictureOf(code)} />;

/** The picture of a menu entry. */
export function getIconArr(code?: string): ReactElement {
  return <MenuTile code={code} />;
}
