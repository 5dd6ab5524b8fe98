import { type NumberLike, numberOf, toFixed } from '../numbers';
import type { LineQuantity, UnitList } from './types';
import { unitNamed } from './unitList';

export function getUnitPrice(
  unitName: string | null | undefined,
  gus: UnitList,
): { basicPrice: number; salePrice: number } {
  const basic = gus?.[0];
  const unit = unitNamed(gus, unitName);
  if (!basic || !unit) return { basicPrice: 0, salePrice: 0 };
  const basicPrice = numberOf(basic.unitPrice);
  if (unit === basic) return { basicPrice, salePrice: basicPrice };
  const salePrice = numberOf(unit.unitPrice);
  if (!salePrice) return { basicPrice, salePrice: toFixed(basicPrice * unit.value, 4) };
  return { basicPrice: unit.value ? toFixed(salePrice / unit.value, 4) : basicPrice, salePrice };
}

/** The price per basic unit of a price per named unit. */
export function getDdwPrice(
  unitPrice: NumberLike,
  unitName: string | null | undefined,
  gus: UnitList,
): number {
  if (!unitName || !gus) return 0;
  return toFixed(numberOf(unitPrice) / (unitNamed(gus, unitName)?.value || 1), 4);
}

/** The amount of a line sold in a sale unit. */
export function hjMoneyDdw({
  gus,
  basicNumber,
  saleUnitPrice,
  saleUnit,
}: Pick<LineQuantity, 'gus' | 'basicNumber' | 'saleUnitPrice' | 'saleUnit'>): number {
  const saleUnits = numberOf(basicNumber) / (unitNamed(gus, saleUnit)?.value || 1);
  return toFixed(numberOf(saleUnitPrice) * saleUnits, 4);
}

/** "1.15元/瓶"; the service may know no name of the unit. */
export const perUnit = (price: string, unit: string | null | undefined): string =>
  unit ? `${price}/${unit}` : price;
