import type { ReactElement } from 'react';
import { IconTile } from './IconTile';
import { pictureOf } from './menuPictures';

interface Props {
  /** A menu entry's icon code. */
  code?: string;
  size?: number;
}

export function MenuTile({ code, size }: Props) {
  const { icon, group, starts } = pictureOf(code);
  return <IconTile icon={icon} group={group} starts={starts} size={size} />;
}

/** The picture of a menu entry. */
export function getIconArr(code?: string): ReactElement {
  return <MenuTile code={code} />;
}
