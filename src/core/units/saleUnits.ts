import { floatEq4, type NumberLike, numberOf, toFixed } from '../numbers';
import { split } from './largestSplit';
import type { LineQuantity, UnitList } from './types';
import { fills, getmaxUnit, madeWhole, unitNamed } from './unitList';

interface QuantityText {
  basicNumber: number;
  numberStr: string;
}

/** A quantity in a unit, told in the larger units that it fills. */
export function unitNumber2NumberStr(
  unitName: string | null | undefined,
  quantity: NumberLike,
  gus: UnitList,
): QuantityText {
  if (!quantity) return { basicNumber: 0, numberStr: '' };
  const unit = unitNamed(gus, unitName);
  if (!gus || !unit) return { basicNumber: numberOf(quantity), numberStr: `${quantity}${unitName ?? ''}` };

  const basicNumber = toFixed(numberOf(quantity) * unit.value, 8);
  let rest = Math.abs(basicNumber);
  let numberStr = '';
  for (const larger of gus.slice(gus.indexOf(unit)).reverse()) {
    if (rest <= 0.001) break;
    if (larger === unit) {
      numberStr += `${toFixed(madeWhole(rest / unit.value), 4)}${unit.unitName}`;
    } else if (fills(unit, larger)) {
      const { large, little } = split(rest, larger.value, 0.001);
      rest = little;
      if (large > 0) numberStr += `${large}${larger.unitName}`;
    }
  }
  return { basicNumber, numberStr: numberStr && basicNumber < 0 ? `-${numberStr}` : numberStr };
}

/** The sale-unit fields of a line that holds a basic quantity. */
export function basicNumber2maxUintSaleUnit(
  saleUnitName: string | null | undefined,
  basicNumber: NumberLike,
  gus: UnitList,
): Partial<LineQuantity> {
  const largest = gus?.at(-1);
  if (!largest || !saleUnitName || Number.isNaN(Number(basicNumber ?? 0)))
    return { number: 0, basicNumber: 0 };
  const saleUnit = unitNamed(gus, saleUnitName);
  if (!saleUnit) return {};

  const quantity = numberOf(basicNumber);
  const number = madeWhole(quantity / saleUnit.value);
  if (saleUnit === largest || !fills(saleUnit, largest)) {
    return {
      saleUnit: saleUnitName,
      number,
      saleUnitNumber: number,
      basicNumber,
      maxUnit: saleUnit === largest ? '' : largest.unitName,
      maxUnitNumber: '',
      saleUnitPrice: saleUnit.unitPrice,
    };
  }
  const { large, little } = split(quantity, largest.value, floatEq4);
  const { unitPrice } = saleUnit;
  const priced = unitPrice !== null && unitPrice !== '' && !Number.isNaN(Number(unitPrice));
  return {
    maxUnitNumber: quantity > 0 ? large : '',
    maxUnit: largest.unitName,
    saleUnitNumber: quantity > 0 ? toFixed(little / saleUnit.value, 4) : '',
    saleUnit: saleUnitName,
    basicNumber: basicNumber || 0,
    number,
    saleUnitPrice: priced ? toFixed(unitPrice, 4) : '',
    numberStr: unitNumber2NumberStr(saleUnitName, number, gus).numberStr,
  };
}

/** The total of a count of largest units and a count of sale units. */
export function maxUintSaleUnit2NumberStr(
  maxUnit: string | null | undefined,
  maxUnitNumber: NumberLike,
  saleUnit: string | null | undefined,
  saleUnitNumber: NumberLike,
  gus: UnitList,
): Partial<LineQuantity> & QuantityText & { number: number } {
  const nothing = { basicNumber: 0, numberStr: '', number: 0 };
  if (!gus?.length || !saleUnit) return nothing;
  const typed = { maxUnit, maxUnitNumber, saleUnit, saleUnitNumber };
  const sold = unitNamed(gus, saleUnit);
  const large = numberOf(maxUnitNumber);
  if (!sold || (!large && !numberOf(saleUnitNumber))) return { ...nothing, ...typed };

  let number = madeWhole(numberOf(saleUnitNumber));
  const largest = getmaxUnit(gus);
  if (largest.unitName !== saleUnit && largest.unitName === maxUnit && large > 0) {
    number = madeWhole(number + (large * (largest.value ?? 1)) / sold.value);
  }
  return { ...typed, number, ...unitNumber2NumberStr(saleUnit, number, gus) };
}
