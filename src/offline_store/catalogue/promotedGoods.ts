import { anyOf, every } from '../conditions';
import { store } from '../store';
import { openPrepayments, openPromotions } from './openPromotions';

interface PromotedGoods {
  goodsId: number;
  promotionId: number | null;
  promotionType: number;
  promotionName: string;
  price: number | null;
  batch: string | null;
  orientId: number | null;
  orientType: number | null;
  orientRemainMoney: number | null;
  orientRemainNumber: number | null;
}

interface AllowedDate {
  goodsId: number;
  promotionId: number;
  produceDate: string;
}

/** What promotions and prepayments offer of these goods to a customer: one row for each offer. */
export async function promotedGoods(companyId: number, customerId: number, goodsIds: readonly number[]) {
  const promoted = every(openPromotions(companyId, customerId), anyOf('item.goodsId', goodsIds));
  const prepaid = every(openPrepayments(companyId, customerId), anyOf('item.goodsId', goodsIds));
  const allowed = anyOf('goodsId', goodsIds);
  const [offers, dates] = await Promise.all([
    store.all<PromotedGoods>(
      `select item.goodsId, p.id as promotionId, p.type as promotionType, p.name as promotionName,
         case when p.type = 3 then item.newPrice end as price, item.batch,
         null as orientId, null as orientType, null as orientRemainMoney, null as orientRemainNumber
       from promotion_range_goods item join promotion p on p.id = item.promotionId where ${promoted.sql}
       union all
       select item.goodsId, o.promotionId, 4, o.name, null, null, o.id, o.type,
         case when o.type = 1 then o.remainMoney end, case when o.type = 2 then item.remainNumber end
       from customer_orient_payment o
         join customer_orient_payment_goods item on item.customerOrientPaymentId = o.id where ${prepaid.sql}`,
      [...promoted.values, ...prepaid.values],
    ),
    store.all<AllowedDate>(
      `select goodsId, promotionId, produceDate from promotion_goods_produce_date
       where ${allowed.sql} order by produceDate`,
      allowed.values,
    ),
  ]);
  return offers.map((offer) => {
    const sgpbs = dates
      .filter(({ goodsId, promotionId }) => goodsId === offer.goodsId && promotionId === offer.promotionId)
      .map(({ goodsId, produceDate }) => ({ goodsId, produceDate }));
    return { ...offer, produceDate: null, sgpbs: sgpbs.length > 0 ? sgpbs : null };
  });
}
