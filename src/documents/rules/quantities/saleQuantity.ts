import { exact, numberOf } from '@/core/numbers';
import { unitNamed } from '@/core/units';
import type { GoodsLine } from '../lines/goodsLine';
import { saleTotalsOf } from '../lines/saleLine';
import { notNegative, numberText, type QuantityRow, type QuantityShape, wholeCount } from './quantityRow';

function rowOf(line: GoodsLine): QuantityRow {
  const { produceDate, batch, baseNumber } = line;
  const { saleUnitNumber, maxUnitNumber, basicNumber, numberStr, number } = line;
  return { produceDate, batch, baseNumber, saleUnitNumber, maxUnitNumber, basicNumber, numberStr, number };
}

const emptyRow: QuantityRow = {
  produceDate: '',
  batch: '',
  saleUnitNumber: '',
  maxUnitNumber: '',
  basicNumber: 0,
  numberStr: '',
  number: '',
};

function settled(goods: GoodsLine, row: QuantityRow): QuantityRow {
  return { ...row, ...saleTotalsOf(goods, row) };
}

function largestUnit({ gus, maxUnit }: GoodsLine) {
  return (gus?.length ?? 0) > 1 ? maxUnit : undefined;
}

/** Largest units and sale units. Goods with a barcode are counted whole, except where `asTyped` is set. */
export function saleQuantity({ asTyped = false } = {}): QuantityShape {
  const smallWhole = ({ barcode }: GoodsLine) => Boolean(barcode) && !asTyped;
  return {
    rowOf,
    emptyRow,
    settled,
    large: {
      unit: largestUnit,
      count: ({ maxUnitNumber }) => maxUnitNumber,
      whole: () => !asTyped,
      typed: (goods, row, text) =>
        settled(goods, { ...row, maxUnitNumber: notNegative(asTyped ? numberText(text) : wholeCount(text)) }),
    },
    small: {
      unit: ({ saleUnit }) => saleUnit,
      count: ({ saleUnitNumber }) => saleUnitNumber,
      whole: smallWhole,
      typed: (goods, row, text) =>
        settled(goods, {
          ...row,
          saleUnitNumber: smallWhole(goods) ? wholeCount(text) : numberText(text),
        }),
    },
  };
}

function countedAlone(goods: GoodsLine, row: QuantityRow): QuantityRow {
  const { saleUnit, gus } = goods;
  const value = unitNamed(gus, saleUnit)?.value || 1;
  // A count stays in another unit. Half a box, which only a salesman can sell, is six pieces there, not half of one.
  const broken = !Number.isInteger(numberOf(row.saleUnitNumber));
  const count = broken ? exact(numberOf(row.basicNumber) / value) : (row.saleUnitNumber ?? '');
  const basicNumber = exact(numberOf(count) * value);
  return {
    ...row,
    saleUnitNumber: count,
    basicNumber,
    number: numberOf(count),
    numberStr: `${count || 0}${saleUnit ?? ''}`,
  };
}

/** Whole sale units only, as goods are ordered in the business circle. */
export const orderQuantity: QuantityShape = {
  rowOf,
  emptyRow,
  settled: countedAlone,
  large: { unit: () => undefined, count: () => undefined, whole: () => true, typed: (_, row) => row },
  small: {
    unit: ({ saleUnit }) => saleUnit,
    count: ({ saleUnitNumber }) => saleUnitNumber,
    whole: () => true,
    typed: (goods, row, text) => countedAlone(goods, { ...row, saleUnitNumber: wholeCount(text) }),
  },
};
