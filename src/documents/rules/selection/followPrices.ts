import { getGoodsKey } from '@/core/keys';
import { numberOf } from '@/core/numbers';
import { getUnitPrice } from '@/core/units';
import type { GoodsLine } from '../lines/goodsLine';
import { soldIn } from '../lines/saleLine';

const soldAs = (line: GoodsLine) => `${getGoodsKey(line)}/${line.saleUnit ?? ''}`;
const charged = ({ saleUnitPrice, price }: GoodsLine) => numberOf(saleUnitPrice ?? price);

/**
 * The prices of a new customer can reach the page while goods are being chosen for it. Lines that still have the
 * page's old price take the new one, and so does a unit that was chosen meanwhile; a price that the user typed stays.
 */
export function followPrices<Line extends GoodsLine>(
  lines: readonly Line[],
  before: readonly GoodsLine[],
  after: readonly GoodsLine[],
): Line[] {
  const olds = new Map(before.map((line) => [soldAs(line), charged(line)]));
  const news = new Map(after.map((line) => [soldAs(line), line]));
  const units = new Map(after.map((line) => [getGoodsKey(line), line.gus]));
  return lines.map((line) => {
    const gus = units.get(getGoodsKey(line)) ?? line.gus;
    const own = gus === line.gus ? line : { ...line, gus };
    const old = olds.get(soldAs(line));
    const now = news.get(soldAs(line));
    if (!now) {
      const typed = charged(line) !== getUnitPrice(line.saleUnit, line.gus).salePrice;
      return own === line || typed ? own : { ...own, ...soldIn(own, line.saleUnit ?? '') };
    }
    if (old === charged(now) || old !== charged(line)) return own;
    const { saleUnitPrice, price, priceValue } = now;
    return { ...own, saleUnitPrice, price, priceValue };
  });
}
