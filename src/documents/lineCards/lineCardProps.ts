import type { GoodsLine } from '../rules/lines/goodsLine';

/** A card keeps no edit of its own: it shows the line that its caller hands back. */
interface LineCardProps {
  data: GoodsLine;
  index: number;
  onDel?: () => void;
  /** A tap on the card's body. */
  onAdd?: () => void;
  onChange?: (line: GoodsLine) => void;
  /** Why a save refused this line. */
  wrong?: string;
  backgroundColor?: string;
}

export interface SalesLineCardProps extends LineCardProps {
  /** The stock batches are offered for the production date. */
  hasDateSel?: boolean;
  /** 1 when the price can be edited; a gift's never can. */
  editPrice?: number;
  canViewArrivePrice?: boolean;
  /** A tap on what the line stands under. */
  onNameNote?: (line: GoodsLine) => void;
}

export interface PurchaseLineCardProps extends LineCardProps {
  /** Before the name, instead of the line's promotion. */
  nameNote?: string;
  /** 1 shows the current and the last purchase price. */
  computedPrice?: number;
  /** False where the user may not see what goods cost. */
  priced?: boolean;
}
