import { type NumberLike, numberOf, toFixed } from '@/core/numbers';
import { getmaxUnit, type UnitList, unitNamed } from '@/core/units';
import type { SaleLine } from './goodsLine';

/**
 * A line of a price adjustment. `saleUnitPrice` is the price that holds now, `reservedNumber3` the one at which the goods
 * were sold.
 */
export interface AdjustedLine extends SaleLine {
  /** On its way through the goods picker: the unit that the present price is for. */
  pricedUnit?: string | null;
}

/** The price of one unit carried over to another. */
export function priceIn(
  price: NumberLike,
  from: string | null | undefined,
  to: string | null | undefined,
  gus: UnitList,
): NumberLike {
  const [before, after] = [unitNamed(gus, from), unitNamed(gus, to)];
  if (!before?.value || !after || before === after || !numberOf(price)) return price;
  return toFixed((numberOf(price) * after.value) / before.value, 8);
}

/** A line as the goods picker takes it, which shows and types the price at which the goods were sold. */
export function toPickedLine(line: AdjustedLine): AdjustedLine {
  const { saleUnitPrice, reservedNumber3, saleUnit } = line;
  return { ...line, saleUnitPrice: reservedNumber3, reservedNumber3: saleUnitPrice, pricedUnit: saleUnit };
}

/** Picked or scanned goods as a line. Goods that are new to the document start without a difference. */
export function fromPickedLine({ pricedUnit, ...picked }: AdjustedLine): AdjustedLine {
  const { saleUnitPrice, reservedNumber3: held, saleUnit, gus } = picked;
  return {
    ...picked,
    saleUnitPrice:
      (held ?? undefined) === undefined ? saleUnitPrice : priceIn(held, pricedUnit, saleUnit, gus),
    reservedNumber3: saleUnitPrice,
  };
}

/**
 * What changes with the unit: the goods were sold at the price of that unit, and the present price is carried over. A
 * stored line goes back to its stored price.
 */
export function adjustedIn(line: AdjustedLine, saleUnit: string): Partial<AdjustedLine> {
  const { gus, basicUnit, reservedNumber5, maxUnitNumber, saleUnitPrice } = line;
  const largest = getmaxUnit(gus).unitName;
  const stored = numberOf(reservedNumber5) > 0 && unitNamed(gus, basicUnit) !== undefined;
  return {
    saleUnit,
    maxUnit: saleUnit === largest ? '' : largest,
    maxUnitNumber: saleUnit === largest ? '' : maxUnitNumber,
    reservedNumber3: unitNamed(gus, saleUnit)?.unitPrice || 0,
    saleUnitPrice: stored
      ? priceIn(reservedNumber5, basicUnit, saleUnit, gus)
      : priceIn(saleUnitPrice, line.saleUnit, saleUnit, gus),
  };
}
