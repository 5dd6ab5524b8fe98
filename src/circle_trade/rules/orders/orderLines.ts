import { numberOf, randomString } from '@/core/numbers';
import { getDdwPrice, unitNamed } from '@/core/units';
import { countedAsSold, type GoodsLine, orderQuantity, soldIn, unitsAtOwnPrice } from '@/documents/rules';
import { evenCount, saleUnitsIn } from '../ordering/evenCount';
import type { OrderLine } from './circleOrder';

/** The line with a count of its sale unit: unless given, what its basic quantity comes to. A salesman may sell half a box. */
function counted<Line extends GoodsLine>(line: Line, count = saleUnitsIn(line, line.basicNumber)): Line {
  return { ...line, saleUnitNumber: count, number: count, numberStr: `${count}${line.saleUnit ?? ''}` };
}

/** The line with a typed count of its sale unit; empty for what is no number. */
export function countedAs(line: OrderLine, text: string): OrderLine {
  return { ...line, ...orderQuantity.small.typed(line, orderQuantity.rowOf(line), text) };
}

/** The line in another unit, at that unit's price. The count stays. */
export function lineIn(line: OrderLine, saleUnit: string): OrderLine {
  const sold = { ...line, ...soldIn(line, saleUnit) };
  return { ...sold, ...orderQuantity.settled(sold, orderQuantity.rowOf(sold)) };
}

/**
 * A line whose goods were scanned again, perhaps in another unit: in basic units where its own leaves a rest. What was
 * agreed for the unit that it had `before` holds for more of them.
 */
export function countedEven(line: OrderLine, before: OrderLine): OrderLine {
  const { saleUnit } = evenCount(line, numberOf(line.basicNumber));
  const sold = saleUnit === line.saleUnit ? line : { ...line, ...soldIn(line, saleUnit) };
  const sizeIn = ({ gus }: OrderLine) => unitNamed(gus, saleUnit)?.value;
  const same = saleUnit === before.saleUnit && sizeIn(line) === sizeIn(before);
  const { saleUnitPrice, price } = same ? before : sold;
  return { ...counted(sold), saleUnitPrice, price };
}

/** A stored line as the order's screen holds it: in the goods' own unit where nothing tells what it was sold in. */
export function openedLine(stored: GoodsLine): OrderLine {
  const { gus: units, number } = countedAsSold(stored);
  const sold = unitNamed(units, stored.basicUnit);
  const gus = sold ? units : unitsAtOwnPrice({ ...stored, gus: units });
  const saleUnit = sold?.unitName ?? gus?.[0]?.unitName;
  const saleUnitPrice = sold ? stored.reservedNumber5 : stored.price;
  const line = counted({ ...stored, gus, saleUnit }, sold && numberOf(number));
  return {
    ...line,
    numberStr: (sold && stored.numberStr) || line.numberStr,
    saleUnitPrice,
    price: getDdwPrice(saleUnitPrice, saleUnit, gus),
    key: randomString(15),
  };
}
