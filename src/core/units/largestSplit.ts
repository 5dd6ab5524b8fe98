import { exact, floatEq4, type NumberLike, numberOf, toFixed } from '../numbers';
import type { LineQuantity, UnitList } from './types';
import { largestUnit } from './unitList';

/** Whole largest units and the rest; a rest within the tolerance of a full unit is carried into one. */
export function split(quantity: number, value: number, carry: number): { large: number; little: number } {
  const large = Math.floor(quantity / value);
  const little = toFixed(quantity - large * value, 4);
  return Math.abs(little - value) < carry ? { large: large + 1, little: 0 } : { large, little };
}

/** Stock can be negative: -5 reads -5个, never as what is missing to the next 箱. */
function signed(quantity: number, value: number, carry: number) {
  const { large, little } = split(Math.abs(quantity), value, carry);
  return { sign: quantity < 0 ? '-' : '', large, little };
}

interface LargestSplit {
  largeNumber: number;
  littleNumber: number;
  numberStr: string;
}

export function getLargeAndLittleNumber({
  gus,
  basicNumber,
  unit,
}: Pick<LineQuantity, 'gus' | 'basicNumber' | 'unit'>): LargestSplit {
  const quantity = numberOf(basicNumber);
  const unitName = unit || '个';
  const largest = largestUnit(gus);
  if (!largest) {
    const littleNumber = toFixed(quantity, 4);
    return { largeNumber: 0, littleNumber, numberStr: littleNumber ? `${littleNumber}${unitName}` : '' };
  }
  const { sign, large, little } = signed(quantity, largest.value, floatEq4);
  const text = `${large ? `${large}${largest.unitName}` : ''}${little ? `${little}${unitName}` : ''}`;
  return {
    largeNumber: sign ? 0 - large : large,
    littleNumber: sign ? 0 - little : little,
    numberStr: text && sign + text,
  };
}

/** The text of a basic quantity. It carries sooner than the split of a line: 23.9995 of 12 reads 2箱. */
export function conversionNumstr(
  gus: UnitList,
  basicNumber: NumberLike,
  unitName: string | null | undefined,
): string {
  const largest = largestUnit(gus);
  if (!largest)
    return `${typeof basicNumber === 'number' ? exact(basicNumber) : (basicNumber ?? '')}${unitName ?? ''}`;
  const { sign, large, little } = signed(numberOf(basicNumber), largest.value, 0.001);
  const text = `${large ? `${large}${largest.unitName}` : ''}${little ? `${little}${unitName ?? ''}` : ''}`;
  return text && sign + text;
}

/** The total of different goods: their pieces are never carried into boxes. */
export function goodsNumStr(
  lines: readonly Pick<LineQuantity, 'gus' | 'basicNumber'>[] | null | undefined,
): string {
  let boxes = 0;
  let pieces = 0;
  for (const { gus, basicNumber } of lines ?? []) {
    const ascending = gus?.slice().sort((a, b) => a.value - b.value);
    const { largeNumber, littleNumber } = getLargeAndLittleNumber({ gus: ascending, basicNumber });
    boxes += largeNumber;
    pieces += littleNumber;
  }
  const rest = toFixed(pieces, 4);
  return `${boxes}箱${rest ? `${rest}个` : ''}`;
}

/** Basic units in a whole count of the largest unit. */
export function conversionNum(gus: UnitList, count: NumberLike): number {
  const whole = numberOf(count);
  if (!Number.isInteger(whole)) return 0;
  const largest = largestUnit(gus);
  return largest ? toFixed(whole * largest.value, 4) : whole;
}
