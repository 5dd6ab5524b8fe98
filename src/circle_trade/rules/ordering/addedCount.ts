import { exact, numberOf } from '@/core/numbers';
import { unitNamed } from '@/core/units';
import type { GoodsLine } from '@/documents/rules';

type Counted = Pick<GoodsLine, 'gus' | 'unit' | 'saleUnit' | 'saleUnitNumber'>;

const sizeOf = ({ gus, saleUnit }: Counted) => unitNamed(gus, saleUnit)?.value || 1;
const basicOf = (line: Counted) => numberOf(line.saleUnitNumber) * sizeOf(line);

/**
 * A count added to that of the same goods in another unit: in the unit of the added one where the sum fills it, else in
 * basic units. 2箱 of 12 and 3个 are 27个, 6个 and 1箱 are 18个, 6个 and 6个 stay 12个.
 */
export function addedCount(held: Counted, added: Counted): { saleUnit: string; saleUnitNumber: number } {
  const sum = exact(basicOf(held) + basicOf(added));
  const count = exact(sum / sizeOf(added));
  if (Number.isInteger(count)) return { saleUnit: added.saleUnit ?? '', saleUnitNumber: count };
  return { saleUnit: added.gus?.[0]?.unitName ?? added.unit ?? '', saleUnitNumber: sum };
}
