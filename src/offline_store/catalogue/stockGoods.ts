import type { ApiResult, ReplyOf } from '@/core/api';
import { lookingUp, refused } from '../answering';
import { every, where } from '../conditions';
import { type OfflinePage, pageOf } from '../rules/pageOf';
import type { Row } from '../schema/rows';
import { store } from '../store';
import { arrivePriceFor, type GoodsQuery, goodsPage, wantedGoods } from './goodsQuery';
import { storedUnits } from './goodsUnits';

type GoodsRow = Extract<ReplyOf<'/common/company/goods/list3i'>, unknown[]>[number];

/** 1: general goods stay out; 2: the goods that they are put together from. */
const excluded = { 1: 'parentId', 2: 'childId' } as const;

/**
 * Goods whose stock is kept by production date; `excludeType` 1 leaves out general goods, 2 the goods that they are put
 * together from. All others are listed by their stock, which this device does not have.
 */
export async function getCpList3i(
  query?: GoodsQuery & { excludeType?: number },
): Promise<ApiResult<OfflinePage<GoodsRow>>> {
  if (!query) return refused('参数不能为空！');
  const { excludeType, page = 1, pageSize = 30 } = query;
  if (excludeType !== 1 && excludeType !== 2) return refused('请选择不看总产品还是不看子产品！');
  return lookingUp(async ({ companyId, roleId }) => {
    const arrivePrice = arrivePriceFor(companyId, roleId);
    const wanted = every(
      wantedGoods(
        companyId,
        { ...query, goodsValid: 1 },
        {
          initials: (text) => `%${text}%`,
          barcodeEndings: true,
        },
      ),
      where(
        `productionTimeEnable <> 0 and id not in
           (select ${excluded[excludeType]} from goods_total where companyId = ?)`,
        companyId,
      ),
    );
    const columns = where(
      `id as goodsId, name as goodsName, barcode, brandName, unit, norms, packNorms, days, type,
       categoryName as cateName, batch as batchEnable, productionTimeEnable as produceEnable, ${arrivePrice.sql}`,
      ...arrivePrice.values,
    );
    const { list, total } = await goodsPage<GoodsRow>(columns, wanted, { ...query, page, pageSize });
    const units = await storedUnits(
      companyId,
      list.map(({ goodsId }) => goodsId),
    );
    const goods = list.map((one) => ({ ...one, gus: units.get(one.goodsId) }));
    return pageOf(goods, total, page, pageSize);
  });
}

/** The tree of goods categories, told by `lft` and `rgt`. */
export function getCpflList(): Promise<ApiResult<(ReplyOf<'/category/list'>[number] & Row<'category'>)[]>> {
  return lookingUp(({ companyId }) =>
    store.all('select * from category where companyId = ? order by lft, id', [companyId]),
  );
}
