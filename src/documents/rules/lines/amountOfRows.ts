import { toFixed } from '@/core/numbers';
import { hjMoneyDdw } from '@/core/units';
import type { QuantityRow } from '../quantities/quantityRow';
import type { GoodsLine } from './goodsLine';

/** What the rows of one goods come to at its price per sale unit. */
export function amountOfRows(goods: GoodsLine, rows: readonly QuantityRow[]): number {
  return rows.reduce((sum, { basicNumber }) => toFixed(sum + hjMoneyDdw({ ...goods, basicNumber })), 0);
}
