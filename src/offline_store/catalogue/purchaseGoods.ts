import type { ApiResult, ReplyOf } from '@/core/api';
import { lookingUp, refused, type Worker } from '../answering';
import { anyOf, type Condition, every, where } from '../conditions';
import { type OfflinePage, pageOf } from '../rules/pageOf';
import { store } from '../store';
import { type GoodsQuery, type GoodsSearch, goodsPage, wantedGoods } from './goodsQuery';
import { storedUnits } from './goodsUnits';

type GoodsRow = Extract<ReplyOf<'/common/company/goods/list1'>, unknown[]>[number];
type GoodsPage = OfflinePage<GoodsRow>;
type PurchaseGoodsQuery = GoodsQuery & { supplierId?: number | null };

const search: GoodsSearch = { initials: (text) => `${text}%`, barcodeEndings: true };

/** The picker asks for a page of 100 unless it says how many. */
const pageFrom = ({ page = 1, pageSize }: GoodsQuery) => ({ page, pageSize: pageSize || 100 });

async function boughtGoods({ companyId, workerId }: Worker, query: PurchaseGoodsQuery, only?: Condition) {
  const wanted = every(wantedGoods(companyId, query, search), only);
  const columns = where(
    `id as goodsId, name as goodsName, barcode, brandName, unit, norms, packNorms, days, arrivePrice as price,
     (select name from category where category.id = categoryId) as cateName, null as orientId,
     batch as batchEnable, productionTimeEnable as produceEnable,
     exists (select 1 from purchase_scope where companyId = ? and workerId = ?
       and goodsId = company_goods.id) as purchaseScope`,
    companyId,
    workerId,
  );
  const { list, total } = await goodsPage<GoodsRow>(columns, wanted, { ...query, ...pageFrom(query) });
  const units = await storedUnits(
    companyId,
    list.map(({ goodsId }) => goodsId),
  );
  return { goods: list.map((one) => ({ ...one, gus: units.get(one.goodsId) })), total };
}

type Prepaid = Pick<GoodsRow, 'goodsId' | 'orientId' | 'orientType' | 'remainNumber'>;

/** What was paid for in advance at a supplier and is still open, for these goods. */
function prepaidGoods(
  companyId: number,
  supplierId: number,
  goodsIds: readonly number[],
): Promise<Prepaid[]> {
  const of = anyOf('item.goodsId', goodsIds);
  return store.all<Prepaid>(
    `select o.id as orientId, o.type as orientType, item.goodsId, item.remainNumber
     from company_orient_payment o join company_orient_payment_goods item on item.companyOrientPayment = o.id
     where o.companyId = ? and o.supplierId = ? and o.status = 2
       and (o.type = 1 and o.remainMoney > 0 or o.type = 2 and item.remainNumber > 0) and ${of.sql}
     order by o.id, item.id`,
    [companyId, supplierId, ...of.values],
  );
}

/** Goods to buy; what a supplier was paid for in advance stands before them. */
export async function getCpList1(query?: PurchaseGoodsQuery): Promise<ApiResult<GoodsPage>> {
  if (!query) return refused('参数不能为空！');
  return lookingUp(async (worker) => {
    const { companyId } = worker;
    const { keyword, paging = 0 } = query;
    const supplierId = query.supplierId ?? 0;
    const supplied =
      paging > 0 && supplierId > 0 && !keyword?.trim()
        ? where('id in (select goodsId from goods_supplier where companyId = ?)', companyId)
        : undefined;
    const { goods, total } = await boughtGoods(worker, { ...query, goodsValid: 1 }, supplied);
    const goodsIds = goods.map(({ goodsId }) => goodsId);
    const prepaid = supplierId > 0 ? await prepaidGoods(companyId, supplierId, goodsIds) : [];
    const first = goods.flatMap((one) =>
      prepaid.filter(({ goodsId }) => goodsId === one.goodsId).map((advance) => ({ ...one, ...advance })),
    );
    const { page, pageSize } = pageFrom(query);
    return pageOf([...first, ...goods], total, page, pageSize);
  });
}

/** Goods to send back to a supplier. */
export async function getCpList1t(query?: PurchaseGoodsQuery): Promise<ApiResult<GoodsPage>> {
  if (!query) return refused('参数不能为空！');
  return lookingUp(async (worker) => {
    const { goods, total } = await boughtGoods(worker, query);
    const { page, pageSize } = pageFrom(query);
    return pageOf(goods, total, page, pageSize);
  });
}
