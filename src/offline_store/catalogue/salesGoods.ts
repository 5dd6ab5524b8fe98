import type { ApiResult, BodyOf, ReplyOf } from '@/core/api';
import type { GoodsUnit } from '@/core/units';
import { lookingUp, refused, type Worker } from '../answering';
import { every, where } from '../conditions';
import { type OfflinePage, pageOf } from '../rules/pageOf';
import { getDdwGus } from './getDdwGus';
import { arrivePriceFor, type GoodsQuery, type GoodsSearch, goodsPage, wantedGoods } from './goodsQuery';
import { promotedGoods } from './promotedGoods';

type GoodsRow = Extract<ReplyOf<'/common/company/goods/list2'>, unknown[]>[number];
type GoodsPage = OfflinePage<GoodsRow & { gus: GoodsUnit[] }>;

/** `saleByCar` and `warehouse` choose nothing here: the device keeps no stock, so every goods may be in the car. */
type SalesGoodsQuery = GoodsQuery &
  Partial<
    Pick<BodyOf<'/common/company/goods/list2'>, 'customerId' | 'saleDepartId' | 'saleByCar' | 'warehouse'>
  >;

const contained = (text: string) => `%${text}%`;

async function pricedGoods(
  { companyId }: Worker,
  query: SalesGoodsQuery & { customerId: number },
  search: GoodsSearch,
  arrivePrice: { sql: string; values: readonly (string | number | null)[] },
) {
  const { customerId, saleDepartId } = query;
  const wanted = every(
    wantedGoods(companyId, query, search),
    saleDepartId &&
      where(
        'id in (select goodsId from depart_goods where companyId = ? and departId = ?)',
        companyId,
        saleDepartId,
      ),
  );
  const columns = where(
    `id as goodsId, name as goodsName, code, barcode, brandId, brandName, unit, norms, packNorms, days, step,
     categoryName, null as imgUrl, 0 as isDepartGoods, coalesce(batch, 0) as batchEnable,
     coalesce(productionTimeEnable, 0) as produceEnable, ${arrivePrice.sql}`,
    ...arrivePrice.values,
  );
  const { list, total } = await goodsPage<GoodsRow>(columns, wanted, query);
  const goodsIdList = list.map(({ goodsId }) => goodsId);
  const units = await getDdwGus({ companyId, customerId, goodsIdList });
  const goods = list.map((one) => {
    const gus = units[one.goodsId] ?? [];
    return { ...one, gus, price: Number(gus[0]?.unitPrice ?? 0) / (gus[0]?.value ?? 1) };
  });
  return { goods, goodsIdList, total };
}

/** Goods for a sale to a customer; what promotions and prepayments offer of them stands before them. */
export async function getCpList2(query?: SalesGoodsQuery): Promise<ApiResult<GoodsPage>> {
  const customerId = query?.customerId ?? 0;
  if (!query || !(customerId > 0)) return refused('请先选择客户！');
  return lookingUp(async (worker) => {
    const { companyId, roleId } = worker;
    const { page = 1, pageSize = 0 } = query;
    const { goods, goodsIdList, total } = await pricedGoods(
      worker,
      { ...query, customerId, page, pageSize },
      { initials: contained, barcodeEndings: true },
      arrivePriceFor(companyId, roleId),
    );
    const offers = await promotedGoods(companyId, customerId, goodsIdList);
    const offered = offers.flatMap((offer) => {
      const one = goods.find(({ goodsId }) => goodsId === offer.goodsId);
      return one ? [{ ...one, arrivePrice: one.arrivePrice ?? 0, ...offer }] : [];
    });
    return pageOf([...offered, ...goods], total, page, pageSize || total);
  });
}

/** Goods that a customer may bring back. */
export async function getCpList2t(
  query?: SalesGoodsQuery & { arrivePriceView?: number },
): Promise<ApiResult<GoodsPage>> {
  if (!query) return refused('参数不能为空！');
  const customerId = query.customerId ?? 0;
  if (!(customerId > 0)) return refused('请先选择客户！');
  return lookingUp(async (worker) => {
    const { page = 1, pageSize = 30, arrivePriceView } = query;
    const { goods, total } = await pricedGoods(
      worker,
      { ...query, customerId, goodsValid: null, page, pageSize },
      { initials: contained, barcodeEndings: false },
      where(`${arrivePriceView === 1 ? 'arrivePrice' : 'null'} as arrivePrice`),
    );
    return pageOf(goods, total, page, pageSize);
  });
}
