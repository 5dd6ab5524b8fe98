import { numberOf, regexNum, toFixed } from '@/core/numbers';
import { getLargeAndLittleNumber, getmaxUnit } from '@/core/units';
import type { GoodsLine } from '../lines/goodsLine';
import { type QuantityRow, type QuantityShape, wholeCount } from './quantityRow';

type StockCounts = Pick<GoodsLine, 'basicNumber' | 'number' | 'basicNumberValue' | 'numberStr'>;

/** A line without a quantity starts at the goods' step. */
export function stockCounts(line: GoodsLine): StockCounts {
  const { basicNumber, step } = line;
  if (!(numberOf(basicNumber) > 0)) {
    return { basicNumber: step || 0, basicNumberValue: step || 0, number: '', numberStr: '' };
  }
  const { largeNumber, littleNumber, numberStr } = getLargeAndLittleNumber(line);
  return { basicNumber, number: largeNumber, basicNumberValue: littleNumber, numberStr };
}

function settled({ gus, unit }: GoodsLine, row: QuantityRow): QuantityRow {
  const large = numberOf(row.number) * (getmaxUnit(gus).value || 1);
  const basicNumber = toFixed(numberOf(row.basicNumberValue) + large, 2);
  const { largeNumber, littleNumber, numberStr } = getLargeAndLittleNumber({ gus, unit, basicNumber });
  return { ...row, basicNumber, number: largeNumber, basicNumberValue: littleNumber, numberStr };
}

/** Largest units and basic units; what was typed is split anew when the rows are confirmed. */
export const stockQuantity: QuantityShape = {
  rowOf: (line) => {
    const { produceDate, batch, baseNumber } = line;
    return { produceDate, batch, baseNumber, ...stockCounts(line) };
  },
  emptyRow: { produceDate: '', batch: '', number: '', basicNumberValue: '', basicNumber: 0 },
  settled,
  large: {
    unit: ({ gus }) => ((gus?.length ?? 0) > 1 ? getmaxUnit(gus).unitName : undefined),
    count: ({ number }) => number,
    whole: () => true,
    typed: (_, row, text) => ({ ...row, number: Math.max(0, wholeCount(`${regexNum(text)}`) || 0) || '' }),
  },
  small: {
    unit: ({ unit }) => unit,
    count: ({ basicNumberValue }) => basicNumberValue,
    whole: ({ barcode }) => Boolean(barcode),
    typed: ({ barcode }, row, text) => {
      const typed = regexNum(text);
      return { ...row, basicNumberValue: barcode ? wholeCount(`${typed}`) : typed };
    },
  },
};
