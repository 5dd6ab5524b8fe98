import type { GoodsUnit } from '@/core/units';
import { anyOf, every, where } from '../conditions';
import { customerUnits, type UnitPrice } from '../rules/customerUnits';
import { store } from '../store';

interface CustomerGoods {
  companyId: number;
  customerId: number;
  goodsIdList: readonly number[];
}

/** The units of goods by goods id, with the prices of a customer; the first is the basic unit. */
export async function getDdwGus({
  companyId,
  customerId,
  goodsIdList,
}: CustomerGoods): Promise<Record<number, GoodsUnit[]>> {
  if (!goodsIdList.length) return {};
  const own = where('companyId = ?', companyId);
  const priced = every(own, anyOf('goodsId', goodsIdList));
  const goods = anyOf('id', goodsIdList);
  const wanted = every(own, anyOf('companyGoodsId', goodsIdList), where('value > 0'));
  const [basic, units, previous, defaults] = await Promise.all([
    store.all<{ goodsId: number; unit: string }>(
      `select id as goodsId, unit from company_goods where ${goods.sql}`,
      goods.values,
    ),
    store.all<GoodsUnit & { companyGoodsId: number }>(
      `select companyGoodsId, unitName, value, barcode from company_goods_units where ${wanted.sql}`,
      wanted.values,
    ),
    store.all<UnitPrice>(
      `select goodsId, unit, price from worker_previous_price
       where ${priced.sql} and customerId = ? and type = 0 and price is not null and unit is not null
       order by updatedTime desc, id desc`,
      [...priced.values, customerId],
    ),
    store.all<UnitPrice>(
      `select goodsId, unit, price from goods_price
       where ${priced.sql} and price is not null and priceTypeId = (select id from price_type where companyId = ? limit 1)`,
      [...priced.values, companyId],
    ),
  ]);
  const unitsOf = new Map<number, GoodsUnit[]>();
  for (const { companyGoodsId, ...unit } of units) {
    unitsOf.set(companyGoodsId, [...(unitsOf.get(companyGoodsId) ?? []), unit]);
  }
  const byGoods = (prices: readonly UnitPrice[]) => {
    const found = new Map<number, UnitPrice[]>();
    for (const price of prices) found.set(price.goodsId, [...(found.get(price.goodsId) ?? []), price]);
    return found;
  };
  const [previousOf, defaultsOf] = [byGoods(previous), byGoods(defaults)];
  return Object.fromEntries(
    basic.map(({ goodsId, unit }) => {
      const prices = { previous: previousOf.get(goodsId) ?? [], defaults: defaultsOf.get(goodsId) ?? [] };
      return [goodsId, customerUnits(unit, unitsOf.get(goodsId) ?? [], prices)];
    }),
  );
}

/** What a basic unit costs the customer, by goods id; goods without a price are missing. */
export async function basicPrices(goods: CustomerGoods): Promise<Record<number, number>> {
  const units = Object.entries(await getDdwGus(goods));
  const priced = units.map(([goodsId, [basic]]) => [goodsId, Number(basic?.unitPrice ?? 0)] as const);
  return Object.fromEntries(priced.filter(([, price]) => price > 0));
}
