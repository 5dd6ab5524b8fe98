import { numberOf, randomString, toFixed } from '@/core/numbers';
import { type GoodsLine, type StockLine, shownLine } from '@/documents/rules';

/** A line made for an oriented payment says which one it was copied for. */
type CopiedLine = StockLine & { copId?: number | null };

/** Whether a transfer has the goods of a sold line already, so that copying must not bring them twice. */
function coversSold(line: CopiedLine, sold: GoodsLine): boolean {
  return (
    (!sold.goodsId || sold.goodsId === line.goodsId) &&
    (!sold.orientId || sold.orientId === line.copId) &&
    (!line.produceDate || line.produceDate === sold.produceDate) &&
    (!line.batch || line.batch === sold.batch)
  );
}

/** A sale names what it gives apart from what it sells; on the shelf both are the same goods. */
function joined(sold: readonly GoodsLine[]): GoodsLine[] {
  const places = new Map<string, GoodsLine>();
  for (const line of sold) {
    const { goodsId, orientId, produceDate, batch, basicNumber } = line;
    const place = JSON.stringify([goodsId, orientId || 0, produceDate || '', batch || '']);
    const held = places.get(place);
    const sum = toFixed(numberOf(held?.basicNumber) + numberOf(basicNumber));
    places.set(place, held ? { ...held, basicNumber: sum } : line);
  }
  return [...places.values()];
}

/** The lines of a transfer with those of a sales document ahead of them. */
export function withSold(lines: readonly StockLine[], sold: readonly GoodsLine[]): StockLine[] {
  const missing = joined(sold).filter((one) => !lines.some((line) => coversSold(line, one)));
  return [...missing.map((line) => ({ ...shownLine(line), id: null, key: randomString(10) })), ...lines];
}
