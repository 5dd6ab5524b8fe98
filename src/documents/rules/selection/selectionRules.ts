import { readProduceDate } from '@/core/dates';
import { toFixed } from '@/core/numbers';
import { getUnitPrice } from '@/core/units';
import type { GoodsLine } from '../lines/goodsLine';
import { newSaleLine, withSaleUnits } from '../lines/saleLine';
import { dateWords } from '../quantities/checkRows';
import { orderQuantity, saleQuantity } from '../quantities/saleQuantity';
import { stockCounts, stockQuantity } from '../quantities/stockQuantity';
import type { SelectionRules } from './goodsSelection';

/** Sales lines with their own price. */
export const saleSelection: SelectionRules = {
  shape: saleQuantity(),
  preloaded: withSaleUnits,
  newLine: newSaleLine,
  merged: (goods, row) => ({ ...goods, ...row }),
  price: 'saleUnitPrice',
  dateText: dateWords.both,
};

function newUnitLine(goods: GoodsLine): GoodsLine {
  const { salePrice } = getUnitPrice(goods.unit, goods.gus);
  return { ...newSaleLine(goods), saleUnitPrice: salePrice, price: goods.price };
}

/** Sales lines whose price the calling page sets: gifts above all. */
export const saleUnitSelection: SelectionRules = {
  ...saleSelection,
  shape: saleQuantity({ asTyped: true }),
  newLine: newUnitLine,
  price: undefined,
  dateText: dateWords.dashed,
};

/** Goods ordered in the business circle, in whole sale units. */
export const orderSelection: SelectionRules = {
  ...saleUnitSelection,
  shape: orderQuantity,
  preloaded: (line) => line,
  dateText: undefined,
};

/** Purchase and stock lines. */
export const stockSelection: SelectionRules = {
  shape: stockQuantity,
  preloaded: (line) => ({
    ...line,
    ...stockCounts(line),
    unitType: 0,
    unitValue: line.unit,
    priceValue: line.price,
  }),
  newLine: (goods) => ({
    ...goods,
    unitType: 0,
    unitValue: goods.unit,
    priceValue: toFixed(goods.price),
    basicNumber: goods.step || 0,
    basicNumberValue: '',
  }),
  merged: (goods, row) => ({ ...goods, ...row, produceDate: readProduceDate(row.produceDate).text }),
  dateText: dateWords.dashed,
};

/** The same with the price of a basic unit. */
export const purchaseSelection: SelectionRules = {
  ...stockSelection,
  price: 'priceValue',
  dateText: dateWords.both,
};
