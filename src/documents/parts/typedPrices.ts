import type { ComponentType } from 'react';
import { exact, numberOf, toFixed } from '@/core/numbers';
import { saleAmount } from '../rules/amounts/sumLines';
import { asSaleLine, type GoodsLine } from '../rules/lines/goodsLine';
import { amountOfRows } from '../rules/lines/linePrice';
import { goodsOf, type QuantityRow } from '../rules/quantities/quantityRow';
import type { SelectionRules } from '../rules/selection/goodsSelection';
import { BasicPriceField } from './BasicPriceField';
import { type PriceFieldProps, SalePriceField } from './SalePriceField';

export type TypedPriceName = NonNullable<SelectionRules['price']>;

interface TypedPrice {
  Field: ComponentType<PriceFieldProps>;
  /** What the settled rows of one goods come to. */
  amount: (goods: GoodsLine, rows: readonly QuantityRow[]) => number;
  /** What all chosen lines come to. */
  total: (lines: readonly GoodsLine[]) => number;
}

/** The prices that are typed over the quantities of a goods: those of sales, and those of purchases. */
export const typedPrices: Record<TypedPriceName, TypedPrice> = {
  saleUnitPrice: {
    Field: SalePriceField,
    amount: amountOfRows,
    total: (lines) => lines.reduce((sum, line) => toFixed(sum + saleAmount(asSaleLine(line)), 4), 0),
  },
  priceValue: {
    Field: BasicPriceField,
    amount: (goods, rows) =>
      toFixed(
        exact(
          rows.reduce(
            (sum, row) => sum + numberOf(row.basicNumber) * numberOf(goodsOf(goods, row).priceValue),
            0,
          ),
        ),
      ),
    total: (lines) =>
      lines.reduce(
        (sum, { basicNumber, priceValue }) =>
          toFixed(exact(sum + numberOf(basicNumber) * numberOf(priceValue))),
        0,
      ),
  },
};
