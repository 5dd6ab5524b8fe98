import type { BodyOf, ReplyOf } from '@/core/api';
import { refuse, type Worker } from '../answering';
import { every, holds, where } from '../conditions';
import { store } from '../store';
import { promotedGoods } from './promotedGoods';
import { unitsForCustomer } from './unitsForCustomer';

type SalesGoodsPath = '/common/company/goods/list2' | '/common/company/goods/list2t';
type Goods = Extract<ReplyOf<SalesGoodsPath>, unknown[]>[number];

/** Goods for a sale to a customer, or for a return by him. */
export async function salesGoods(
  { companyId, roleId = 0 }: Worker,
  { customerId, keyword, goodsTypeId, saleDepartId, page, pageSize }: BodyOf<SalesGoodsPath>,
  kind: 'sale' | 'return',
): Promise<{ list: Goods[]; total: number }> {
  if (!customerId) return refuse('请先选择客户！');
  const chosen = every(
    where('companyId = ?', companyId),
    keyword && every(holds(keyword, 'name', 'pinyin', 'pyjc', 'barcode')),
    goodsTypeId &&
      where(
        `categoryId in (select part.id from category whole join category part
           on part.companyId = whole.companyId and part.lft between whole.lft and whole.rgt where whole.id = ?)`,
        goodsTypeId,
      ),
    saleDepartId && where('id in (select goodsId from depart_goods where departId = ?)', saleDepartId),
  );
  // Without the order an index that SQLite finds handy would mix the pages.
  const [[count], goods] = await Promise.all([
    store.all<{ total: number }>(
      `select count(*) as total from company_goods where ${chosen.sql}`,
      chosen.values,
    ),
    store.all<Goods>(
      `select id as goodsId, name as goodsName, code, barcode, brandId, brandName, unit, norms, packNorms, days, step,
         categoryName, coalesce(batch, 0) as batchEnable, coalesce(productionTimeEnable, 0) as produceEnable,
         case when exists (select 1 from role_stock_price_type where roleId = ? and priceTypeId = -1)
           then arrivePrice end as arrivePrice
       from company_goods where ${chosen.sql} order by id limit ? offset ?`,
      [roleId, ...chosen.values, pageSize, (page - 1) * pageSize],
    ),
  ]);
  const goodsIds = goods.map(({ goodsId }) => goodsId);
  const [units, offers] = await Promise.all([
    unitsForCustomer(companyId, goodsIds, customerId),
    kind === 'sale' ? promotedGoods(companyId, customerId, goodsIds) : [],
  ]);
  const priced = goods.map((one) => {
    const gus = units.get(one.goodsId) ?? [];
    return { ...one, gus, price: Number(gus[0]?.unitPrice ?? 0) / (gus[0]?.value ?? 1) };
  });
  const promoted = offers.flatMap((offer) => {
    const one = priced.find(({ goodsId }) => goodsId === offer.goodsId);
    return one ? [{ ...one, ...offer }] : [];
  });
  return { list: [...promoted, ...priced], total: count?.total ?? 0 };
}
