import { keyFlag, taskStates } from '@/documents/rules';
import type { Row } from '../schema/rows';
import { firstOwnId } from '../schema/statements';
import { countColumn } from './countKeys';

type CountRow = Row<'inventory_item'>;

/** Goods of a task, once for each batch and production date that the books know or the worker found. */
export interface CountedItem extends Pick<CountRow, 'produceDate' | 'batch' | 'note'> {
  goodsId: number;
  goodsName: string;
  type: number | null;
  /** The basic unit. */
  unit: string | null;
  batchEnable: number | null;
  produceEnable: number | null;
  /** The row that holds the count; none where the goods was not found in the books nor counted. */
  stockItemId: number | null;
  /** What the books say, in basic units. */
  stockNumber: number | null;
  /** What was counted in the task's pass; null when it was not. */
  inventory: number | null;
}

/** One batch or date of goods that were found; the count stands under the name of its pass. */
export type FoundItem = Pick<
  CountRow,
  'id' | 'goodsKey' | 'baseNumber' | 'produceDate' | 'batch' | 'note' | 'inventoryId'
> & {
  goodsId: number;
  goodsName: string;
  baseUnit: string | null;
  times: number;
  inven1?: number;
  inven2?: number;
  inven3?: number;
};

/** The counted goods of a stock-taking task as the service takes them. */
export const stockCountBody = (taskId: number, items: readonly CountedItem[]) => ({
  items: items
    .filter(({ inventory }) => inventory !== null)
    .map((item) => ({
      batch: item.batch,
      unit: item.unit,
      // The service does not know the rows that this device made.
      stockItemId: (item.stockItemId ?? 0) > firstOwnId ? null : item.stockItemId,
      goodsId: item.goodsId,
      inventory: item.inventory,
      note: item.note,
      stock: item.stockNumber,
      produceDate: item.produceDate,
      type: item.type,
      keyFlag: keyFlag(item),
    })),
  taskId,
  status: taskStates.counting,
});

export const freeCountBody = (taskId: number, inventoryId: number, items: readonly FoundItem[]) => ({
  items: items.map((item) => {
    const { batch, baseUnit, goodsId, goodsName, note, produceDate } = item;
    const pass = countColumn(item.times);
    return { batch, baseUnit, goodsId, goodsName, inventory: pass && item[pass], note, produceDate };
  }),
  inventoryId,
  taskId,
  status: taskStates.counting,
});
