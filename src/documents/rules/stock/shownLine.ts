import { getLargeAndLittleNumber } from '@/core/units';
import type { GoodsLine, StockLine } from '../lines/goodsLine';

/**
 * A line from a picker, the scanner or a stored document as its card shows it: split into largest and basic units, and
 * priced per basic unit, whichever unit its price was last typed for.
 */
export function shownLine(line: GoodsLine): StockLine {
  const { largeNumber, littleNumber, numberStr } = getLargeAndLittleNumber(line);
  return {
    ...line,
    number: largeNumber,
    basicNumberValue: littleNumber,
    numberStr,
    price: line.price || 0,
    priceValue: line.price || '0',
    unitType: 0,
    unitValue: line.unit ?? '',
  };
}

/** A scanned line in the place of one whose price the scanner does not show: that price stays. */
export function recountedUnseen(
  line: StockLine,
  { price, priceValue, unitType, unitValue }: StockLine,
): StockLine {
  return { ...shownLine(line), price, priceValue, unitType, unitValue };
}
