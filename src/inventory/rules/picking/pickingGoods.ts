import { without } from '@/core/keys';
import type { NumberLike } from '@/core/numbers';
import { getPromotionNote, type PickedEntry, type PickingRecord, preparedPicking } from '@/documents/rules';

/** A sales document that waits for its goods. */
export interface PendingOutboundDocument {
  id: number;
  code?: string;
  merchantName?: string;
  createdTime?: string;
  companyWorker?: string;
  totalNumber?: NumberLike;
  totalAmount?: NumberLike;
  warehouseName?: string;
  createByName?: string;
  settlement?: number;
  saleStyle?: number;
  financialStatus?: number;
  status?: number;
  note?: string | null;
  /** How many goods were picked, of how many. */
  doneSize?: NumberLike;
  exSize?: NumberLike;
  reservedNumber1?: NumberLike;
}

/** Goods of such a document. */
export interface PickingGoods extends PickingRecord {
  /** The place in the order of picking, from 1. */
  index?: number;
  done?: boolean;
  doneSize?: NumberLike;
  /** How the office changed the line while its document was picked. Never sent. */
  changed?: string;
}

/** Goods with what the fields of its entries show. */
export type GoodsInHand = ReturnType<typeof inHand>;

export const inHand = (goods: PickingGoods) => preparedPicking(goods);

const shownFields = ['largeDataStock', 'littleDataStock', 'largeUnit', 'littleUnit', 'exKey', 'changed'];
const shownEntryFields = [
  'largeDataInventory',
  'littleDataInventory',
  'largeUnit',
  'littleUnit',
  'key',
  'exKey',
];
/** The service knows by itself how far the picking is. */
const progressFields = ['done', 'doneSize'];

/** Goods as the service takes them; scanned ones keep their progress. */
export function pickedBody(goods: GoodsInHand, from: 'screen' | 'scanner'): PickingGoods {
  const { items, ...rest } = goods;
  const left = [...shownFields, 'basicUnit', ...(from === 'screen' ? progressFields : [])];
  return {
    ...(without(rest, left) as PickingGoods),
    items: items.map((entry) => without(entry, shownEntryFields) as PickedEntry),
  };
}

/** Goods may stand twice in a document, sold and given away or of two dates: only the picked line is done. */
export const isSame = (a: PickingGoods, b: PickingGoods) =>
  a.id && b.id ? a.id === b.id : a.goodsId === b.goodsId && (!a.index || !b.index || a.index === b.index);

export const withPicked = (list: readonly GoodsInHand[], picked: GoodsInHand): GoodsInHand[] =>
  list.map((goods) => (isSame(goods, picked) ? { ...picked, done: true } : goods));

export const placeOf = ({ index }: PickingGoods) => index || 1;

export const firstToPick = (list: readonly GoodsInHand[]) => list.find(({ done }) => !done) ?? list[0];

/** The nearest goods before or after this place that are still to be picked, else the very next ones. */
export function nextToPick(
  list: readonly GoodsInHand[],
  place: number,
  step: -1 | 1,
): GoodsInHand | undefined {
  const ahead = step < 0 ? list.slice(0, place - 1).reverse() : list.slice(place);
  return ahead.find(({ done }) => !done) ?? ahead[0];
}

export const labelOf = (goods: PickingGoods) =>
  getPromotionNote({
    ...goods,
    orientId: goods.promotionType === 4 ? 1 : undefined,
    orientNumber: goods.orientRemainNumber,
  });

/** Of the document's goods, in percent; nothing before the first were picked. */
export function progressOf({ doneSize, exSize }: Pick<PendingOutboundDocument, 'doneSize' | 'exSize'>) {
  const [done, all] = [doneSize, exSize].map((size) => Math.trunc(Number(size)) || 0);
  return done && all ? (100 * done) / all : undefined;
}
