import { randomString } from '@/core/numbers';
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

/** The lines of a transfer with those of a sales document ahead of them. */
export function withSold(lines: readonly StockLine[], sold: readonly GoodsLine[]): StockLine[] {
  const missing = sold.filter((one) => !lines.some((line) => coversSold(line, one)));
  return [...missing.map((line) => ({ ...shownLine(line), id: null, key: randomString(10) })), ...lines];
}
