import { exact, type NumberLike, numberOf } from '@/core/numbers';
import { unitNamed } from '@/core/units';
import type { GoodsLine } from '@/documents/rules';

type Units = Pick<GoodsLine, 'gus' | 'unit' | 'saleUnit'>;

/** How many of the line's sale units a basic quantity comes to. */
export const saleUnitsIn = ({ gus, saleUnit }: Units, basicNumber: NumberLike): number =>
  exact(numberOf(basicNumber) / (unitNamed(gus, saleUnit)?.value || 1));

/**
 * A basic quantity as the line counts it: in its sale unit where that comes out even, else in basic units; in these too
 * where the goods has lost that unit. So counts of one goods in different units add up: 2箱 of 12 and then 3个 are 27个,
 * 6个 and then 1箱 are 18个, 12个 and then 1箱 are 2箱.
 */
export function evenCount(line: Units, basicNumber: number): { saleUnit: string; saleUnitNumber: number } {
  const { gus, unit, saleUnit } = line;
  const count = saleUnitsIn(line, basicNumber);
  if (saleUnit && unitNamed(gus, saleUnit) && Number.isInteger(count))
    return { saleUnit, saleUnitNumber: count };
  return { saleUnit: gus?.[0]?.unitName ?? unit ?? '', saleUnitNumber: basicNumber };
}
