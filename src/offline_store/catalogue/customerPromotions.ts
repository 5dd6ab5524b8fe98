import type { CustomerPromotion } from '@/documents/rules';
import type { Worker } from '../answering';
import { every, where } from '../conditions';
import { store } from '../store';
import { openPrepayments, openPromotions } from './openPromotions';
import { unitsForCustomer } from './unitsForCustomer';

type Of<Part extends 'ranges' | 'goodsList' | 'giftList'> = NonNullable<CustomerPromotion[Part]>[number] & {
  promotionId: number;
};
type PrepaidGoods = Of<'goodsList'> & { orientId: number };

const goodsFields = 'g.name as goodsName, g.norms, g.barcode';

/** What is open to a customer: promotions, newest first, then his prepayments. */
export async function customerPromotions(
  { companyId }: Worker,
  customerId: number,
): Promise<CustomerPromotion[]> {
  const open = openPromotions(companyId, customerId);
  const left = openPrepayments(companyId, customerId);
  const own = every(where('o.companyId = ? and o.customerId = ? and o.status = 2', companyId, customerId));
  const ofOpen = `join promotion p on p.id = part.promotionId`;
  const [promotions, ranges, goods, gifts, prepayments, prepaid] = await Promise.all([
    store.all<CustomerPromotion>(
      `select p.* from promotion p where ${open.sql} order by p.createdTime desc, p.id`,
      open.values,
    ),
    store.all<Of<'ranges'>>(
      `select part.* from promotion_threshold part ${ofOpen} where ${open.sql} order by part.minValue desc`,
      open.values,
    ),
    store.all<Of<'goodsList'>>(
      `select part.promotionId, part.goodsId, part.unit, part.newPrice, ${goodsFields}
       from promotion_range_goods part ${ofOpen} join company_goods g on g.id = part.goodsId where ${open.sql}`,
      open.values,
    ),
    store.all<Of<'giftList'>>(
      `select part.promotionId, part.thresholdId as rangeId, part.goodsId, part.number, part.unit, part.batch,
         part.produceDate, g.packNorms, g.brandName, ${goodsFields}
       from promotion_gift part ${ofOpen} join company_goods g on g.id = part.goodsId
       where p.type = 2 and ${open.sql}`,
      open.values,
    ),
    store.all<CustomerPromotion>(
      `select p.*, coalesce(p.name, o.name) as name, 4 as type, o.id as orientId, o.type as orientType,
         o.remainMoney as orientMoney
       from customer_orient_payment o left join promotion p on p.id = o.promotionId where ${own.sql}`,
      own.values,
    ),
    store.all<PrepaidGoods>(
      `select o.id as orientId, item.goodsId, g.unit, ${goodsFields}
       from customer_orient_payment o
         join customer_orient_payment_goods item on item.customerOrientPaymentId = o.id
         join company_goods g on g.id = item.goodsId where ${left.sql}`,
      left.values,
    ),
  ]);
  const giftIds = [...new Set(gifts.map(({ goodsId }) => goodsId))];
  // With its units a gift of one box is counted as its 24 bottles.
  const units = await unitsForCustomer(companyId, giftIds, customerId);
  return [
    ...promotions.map((promotion) => {
      const its = ({ promotionId }: { promotionId: number }) => promotionId === promotion.id;
      const giftList = gifts.filter(its).map((gift) => {
        const gus = units.get(gift.goodsId);
        return { ...gift, gus, tus: gus };
      });
      return { ...promotion, ranges: ranges.filter(its), goodsList: goods.filter(its), giftList };
    }),
    ...prepayments.map((prepayment) => ({
      ...prepayment,
      goodsList: prepaid.filter(({ orientId }) => orientId === prepayment.orientId),
    })),
  ];
}
