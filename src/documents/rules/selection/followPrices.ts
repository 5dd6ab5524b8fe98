import { getGoodsKey } from '@/core/keys';
import { numberOf } from '@/core/numbers';
import type { GoodsLine } from '../lines/goodsLine';

const soldAs = (line: GoodsLine) => `${getGoodsKey(line)}/${line.saleUnit ?? ''}`;
const charged = ({ saleUnitPrice, price }: GoodsLine) => numberOf(saleUnitPrice ?? price);

/**
 * The prices of a new customer can reach the page while goods are being chosen for it. Lines that still have the
 * page's old price take the new one; a price that the user typed stays.
 */
export function followPrices<Line extends GoodsLine>(
  lines: readonly Line[],
  before: readonly GoodsLine[],
  after: readonly GoodsLine[],
): Line[] {
  const olds = new Map(before.map((line) => [soldAs(line), charged(line)]));
  const news = new Map(after.map((line) => [soldAs(line), line]));
  return lines.map((line) => {
    const old = olds.get(soldAs(line));
    const now = news.get(soldAs(line));
    if (!now || old === charged(now) || old !== charged(line)) return line;
    const { saleUnitPrice, price, priceValue } = now;
    return { ...line, saleUnitPrice, price, priceValue };
  });
}
