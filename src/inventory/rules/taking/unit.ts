import { problemsOf } from '@/core/problem';
import { type GoodsLine, readGoods } from '@/documents/rules';

interface ChildGoods {
  id: number;
  name?: string;
  code?: string;
  barcode?: string;
  categoryName?: string;
  packNorms?: string;
  unit?: string;
  warehouseAreaName?: string;
}

/** One goods of a unit. A general product has the goods that it stands for as its children. */
export interface StockTakingUnitGoods extends Omit<GoodsLine, 'childGoods'> {
  categoryName?: string | null;
  warehouseAreaName?: string | null;
  childGoods?: ChildGoods[];
}

/** Goods of one warehouse that one worker counts together. */
export interface StockTakingUnit {
  id: number;
  name?: string;
  warehouseId?: number | string;
  warehouseName?: string;
  note?: string;
  /** In the detail only. */
  items?: StockTakingUnitGoods[];
  goodsNumber?: number;
  /** How many of its goods have no stock. */
  stockNumber?: number;
  /** The day of its last stock take. */
  endDate?: string;
}

/** A unit under work; a new one has no id yet. */
export type UnitDraft = Partial<StockTakingUnit>;

/** What the goods picker hands over becomes the goods of a unit. */
export function asUnitGoods(goods: GoodsLine): StockTakingUnitGoods {
  const { childGoods, ...fields } = readGoods(goods);
  return { ...fields, key: String(fields.goodsId), childGoods: (childGoods ?? []) as ChildGoods[] };
}

export const unitBody = ({ id, name, note, warehouseId, items = [] }: UnitDraft) => ({
  goodsIds: items.flatMap(({ goodsId, childGoods = [] }) => [
    goodsId || 0,
    ...childGoods.map((child) => child.id),
  ]),
  id: id || null,
  name,
  note,
  warehouseId,
});

export const unitProblems = ({ name, warehouseId }: UnitDraft) =>
  problemsOf(
    [!name, 'name', '盘点单元名字为必填项，请填写！'],
    [!warehouseId, 'warehouseId', '仓库为必填项，请选择！'],
  );
