import type { GoodsUnit } from '@/core/units';
import { customerUnits, type UnitPrice } from '../rules/customerUnits';
import { store } from '../store';

type GoodsUnits = Map<number, GoodsUnit[]>;

/** A list of ids travels as one value. */
export const inList = '(select value from json_each(?))';

/** The units of these goods by goods id, with the customer's prices; the first is the basic unit. */
export async function unitsForCustomer(
  companyId: number,
  goodsIds: readonly number[],
  customerId: number,
): Promise<GoodsUnits> {
  const ids = JSON.stringify(goodsIds);
  const [goods, units, previous, defaults] = await Promise.all([
    store.all<{ goodsId: number; unit: string }>(
      `select id as goodsId, unit from company_goods where id in ${inList}`,
      [ids],
    ),
    store.all<GoodsUnit & { companyGoodsId: number }>(
      `select companyGoodsId, unitName, value, barcode from company_goods_units
       where companyGoodsId in ${inList} and companyId = ?`,
      [ids, companyId],
    ),
    store.all<UnitPrice>(
      `select goodsId, unit, price from worker_previous_price
       where customerId = ? and goodsId in ${inList} and companyId = ? and type = 0
         and price is not null and unit is not null
       order by updatedTime desc, id desc`,
      [customerId, ids, companyId],
    ),
    store.all<UnitPrice>(
      `select goodsId, unit, price from goods_price
       where goodsId in ${inList} and companyId = ?
         and priceTypeId = (select id from price_type where companyId = ? limit 1)`,
      [ids, companyId, companyId],
    ),
  ]);
  return new Map(
    goods.map((one) => {
      const larger = units.filter(({ companyGoodsId }) => companyGoodsId === one.goodsId);
      const plain = larger.map(({ unitName, value, barcode }) => ({ unitName, value, barcode }));
      return [one.goodsId, customerUnits(one, plain, previous, defaults)];
    }),
  );
}
