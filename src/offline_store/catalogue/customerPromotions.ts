import type { ApiResult } from '@/core/api';
import type { CustomerPromotion } from '@/documents/rules';
import { answering, refused, type Worker } from '../answering';
import { every, where } from '../conditions';
import { ListGroupingByKey } from '../rules/grouping';
import { store } from '../store';
import { getDdwGus } from './getDdwGus';
import { openPrepayments, openPromotions } from './openPromotions';

type Of<Part extends 'ranges' | 'goodsList' | 'giftList'> = NonNullable<CustomerPromotion[Part]>[number] & {
  promotionId: number;
};
type PromotedGoods = Of<'goodsList'> & { goodsId: number; promotionType: number };

const levels = (kind: 'level' | 'type') => `(select nullif(count(*), 0) from promotion_customer_${kind} listed
  where listed.companyId = p.companyId and listed.promotionId = p.id)`;

/** All parts of what is open to the customer, each with the promotion or prepayment that it belongs to. */
async function readParts({ companyId }: Worker, customerId: number) {
  const open = openPromotions(companyId, customerId);
  const left = openPrepayments(companyId, customerId);
  const own = every(where('o.companyId = ? and o.customerId = ? and o.status = 2', companyId, customerId));
  const ofOpen = 'join promotion p on p.id = part.promotionId';
  const goodsFields = 'g.norms, g.packNorms, g.barcode, g.platGoodsId';
  const [promotions, ranges, goods, gifts, prepayments, prepaid] = await Promise.all([
    store.all<CustomerPromotion>(
      `select p.*, ${levels('level')} as allCustomerLevels, ${levels('type')} as allCustomerTypes,
         c.customerLevelId as customerLevel, c.customerTypeId as customerType
       from promotion p join customer c on c.id = ? where ${open.sql} order by p.createdTime desc, p.id`,
      [customerId, ...open.values],
    ),
    store.all<Of<'ranges'>>(
      `select part.* from promotion_threshold part ${ofOpen} where ${open.sql}
       order by part.promotionId, part.minValue desc`,
      open.values,
    ),
    store.all<PromotedGoods>(
      `select part.promotionId, part.rangeId, part.goodsId, part.unit, part.newPrice, part.batch, g.code,
         p.type as promotionType, t.minValue as minRange, t.maxValue as maxRange, g.name as goodsName,
         ${goodsFields}
       from promotion_range_goods part ${ofOpen} join company_goods g on g.id = part.goodsId
         join promotion_threshold t on t.id = part.rangeId and t.promotionId = p.id where ${open.sql}`,
      open.values,
    ),
    store.all<Of<'giftList'>>(
      `select part.promotionId, part.thresholdId, part.thresholdId as rangeId, part.goodsId, part.number, part.unit,
         part.batch, part.produceDate, g.brandName, g.code as goodsCode, g.name as goodsName, ${goodsFields}
       from promotion_gift part ${ofOpen} join company_goods g on g.id = part.goodsId
       where p.type = 2 and ${open.sql}`,
      open.values,
    ),
    store.all<CustomerPromotion>(
      `select p.*, coalesce(p.name, o.name) as name, 4 as type, o.id as orientId, o.type as orientType,
         o.remainMoney as orientMoney
       from customer_orient_payment o left join promotion p on p.id = o.promotionId where ${own.sql} order by o.id`,
      own.values,
    ),
    store.all<PromotedGoods & { orientId: number }>(
      `select o.id as orientId, o.type as orientType, o.promotionId, 4 as promotionType, item.companyId,
         item.goodsId, coalesce(item.goodsName, g.name) as goodsName, item.remainNumber as orientNumber, g.code,
         g.unit, g.onlineDate,
         ${goodsFields}
       from customer_orient_payment o
         join customer_orient_payment_goods item on item.customerOrientPaymentId = o.id
         join company_goods g on g.id = item.goodsId where ${left.sql}`,
      left.values,
    ),
  ]);
  return { promotions, ranges, goods, gifts, prepayments, prepaid };
}

async function promotionsFor(worker: Worker, customerId: number): Promise<CustomerPromotion[]> {
  const { promotions, ranges, goods, gifts, prepayments, prepaid } = await readParts(worker, customerId);
  const goodsIdList = [...new Set([...goods, ...prepaid, ...gifts].map(({ goodsId }) => goodsId))];
  const units = await getDdwGus({ companyId: worker.companyId, customerId, goodsIdList });
  const priced = <Goods extends PromotedGoods>(one: Goods) => ({
    ...one,
    price: one.promotionType === 3 ? one.newPrice : units[one.goodsId]?.[0]?.unitPrice,
  });
  const rangesOf = ListGroupingByKey(ranges, 'promotionId');
  const goodsOf = ListGroupingByKey(goods.map(priced), 'promotionId');
  const prepaidOf = ListGroupingByKey(prepaid.map(priced), 'orientId');
  const offered = new Set(ranges.map(({ id }) => id));
  const giftsOf = ListGroupingByKey(
    gifts
      .filter(({ rangeId }) => offered.size === 0 || offered.has(rangeId))
      .map((gift) => {
        const gus = units[gift.goodsId];
        // With its units a gift of one box is counted as its 24 bottles; by a unit that is not among them, as none at all.
        return gus?.some(({ unitName }) => unitName === gift.unit) ? { ...gift, gus, tus: gus } : gift;
      }),
    'promotionId',
  );
  return [
    ...promotions.map((promotion) => ({
      ...promotion,
      ranges: rangesOf[promotion.id],
      goodsList: goodsOf[promotion.id],
      giftList: giftsOf[promotion.id],
    })),
    ...prepayments.map((prepayment) => ({
      ...prepayment,
      goodsList: prepaidOf[Number(prepayment.orientId)],
    })),
  ];
}

/** What is open to a customer: promotions, newest first, then his prepayments. */
export async function getKhHdList(query?: { customerId?: number }): Promise<ApiResult<CustomerPromotion[]>> {
  const customerId = query?.customerId;
  if (!customerId) return refused('客户id为空，未找到客户！');
  return answering((worker) => promotionsFor(worker, customerId));
}
