import { readProduceDate } from '../dates';
import { type NumberLike, numberOf, regexNum, toFixed } from '../numbers';
import { getLargeAndLittleNumber } from './largestSplit';
import type { LineQuantity } from './types';
import { getmaxUnit } from './unitList';

/** The normalised quantity and price fields of a line, to be laid over it after every edit. */
export function converUnit(line: LineQuantity): Partial<LineQuantity> {
  const { basicNumber, basicNumberValue, price, unit } = line;
  const unitType = line.unitType || 0;
  const unitValue = unitType === 0 ? unit : (getmaxUnit(line.gus).unitName ?? unit);
  if (basicNumber === undefined || !(Number(basicNumber) >= 0)) {
    return {
      basicNumberValue: '',
      basicNumber: '',
      numberStr: '',
      number: '',
      unitValue,
      priceValue: price,
      unitType,
    };
  }
  const { largeNumber, littleNumber, numberStr } = getLargeAndLittleNumber(line);
  return {
    number: largeNumber,
    basicNumberValue: littleNumber || basicNumberValue ? littleNumber : basicNumberValue,
    numberStr,
    unitValue,
    priceValue: line.priceValue || price,
    price,
    unitType,
  };
}

export type LineField =
  'priceValue' | 'unitType' | 'numberStr' | 'basicNumber' | 'produceDate' | 'batch' | 'note' | 'ddwNote';

/** NaN for an empty text, so that an emptied field stays empty. */
function wholePart(value: number | string): number {
  return value === '' ? Number.NaN : Math.trunc(Number(value));
}

function editedQuantity(line: LineQuantity, quantity: number): Partial<LineQuantity> {
  const basicNumber = toFixed(quantity, 2);
  const { largeNumber, numberStr } = getLargeAndLittleNumber({ ...line, basicNumber });
  return { basicNumber, numberStr, number: largeNumber };
}

function edited(line: LineQuantity, value: NumberLike, field: LineField): Partial<LineQuantity> {
  const { value: unitSize = 1, unitName } = getmaxUnit(line.gus);
  const text = String(value ?? '');
  switch (field) {
    case 'priceValue':
      return {
        priceValue: value,
        // Rounded, it would make 699.999999 of seven boxes at 100.
        price: line.unitType === 1 ? numberOf(value) / unitSize : value,
        note: line.note || '商品调价',
      };
    case 'unitType': {
      // What the field shows is rounded: 10 for a box of 3 would come back as 9.99.
      const price = numberOf(line.price);
      return line.unitType === 1
        ? { unitType: 0, unitValue: line.unit, priceValue: String(toFixed(price, 2)) }
        : {
            unitType: 1,
            unitValue: unitName ?? line.unit,
            priceValue: String(toFixed(price * unitSize, 2)),
          };
    }
    case 'numberStr': {
      const count = Math.max(0, wholePart(regexNum(value)) || 0);
      return {
        ...editedQuantity(line, numberOf(line.basicNumberValue) + count * unitSize),
        number: count || '',
      };
    }
    case 'basicNumber': {
      const cleaned = regexNum(value);
      const quantity = line.barcode ? wholePart(cleaned) : cleaned;
      return {
        ...editedQuantity(line, numberOf(quantity) + numberOf(line.number) * unitSize),
        basicNumberValue: value,
      };
    }
    case 'produceDate': {
      const produceDate = readProduceDate(text).text;
      const chosen = line.sgpbs?.find((batch) => (batch.produceDate || '') === produceDate);
      return { produceDate, baseNumber: chosen?.baseNumber ?? '', batch: chosen?.batch ?? '' };
    }
    case 'batch':
      return { batch: text };
    case 'note':
    case 'ddwNote':
      return { note: text };
  }
}

/** The line after the user typed a value into one of its fields. */
export function sheetItemValueChange<Line extends LineQuantity>(
  line: Line,
  value: NumberLike,
  field: LineField,
): Line {
  return { ...line, ...edited(line, value, field) };
}
