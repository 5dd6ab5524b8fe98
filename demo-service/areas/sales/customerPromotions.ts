import type { CustomerPromotion, GoodsLine } from '../../../src/documents';
import { prepaidOf } from '../../books';
import { goodsRow, type Offer, orientType, type Purpose, unitsOf } from '../../books/goodsRows';
import { handlers, reply } from '../../handlers';
import type { Company } from '../../installation';

/** The promotions that hold for a customer; what he paid in advance stands there by itself. */
export function offersTo(company: Company, customerId?: number | null): Offer[] {
  const prepaid = prepaidOf(company).filter((own) => own.customerId === customerId && own.left > 0);
  return company.promotions
    .filter(({ status }) => status === 1)
    .flatMap((promotion): Offer[] =>
      promotion.type === 4
        ? prepaid
            .filter(({ promotionId }) => promotionId === promotion.id)
            .map((own) => ({ ...promotion, prepaid: own }))
        : [promotion],
    );
}

function giftOf(company: Company, { goodsId, number }: { goodsId: number; number: number }) {
  const goods = company.goods.find(({ id }) => id === goodsId);
  const gus = unitsOf(company, goodsId);
  return {
    goodsId,
    goodsName: goods?.name ?? '',
    norms: goods?.norms,
    barcode: goods?.barcode,
    number,
    basicNumber: number,
    unit: goods?.unit,
    gus,
    tus: gus,
  };
}

export function customerPromotion(
  company: Company,
  promotion: Offer,
  purpose: Purpose = 'sale',
): CustomerPromotion {
  const { id, name, type, startDate, endDate, thresholds, goodsIds, prepaid } = promotion;
  const rangeId = (index: number) => id * 10 + index;
  return {
    id,
    name,
    type,
    startDate,
    endDate,
    ...(prepaid && {
      subType: orientType[prepaid.by],
      orientType: orientType[prepaid.by],
      orientId: prepaid.id,
      orientMoney: prepaid.by === 'money' ? prepaid.left : 0,
    }),
    ranges: thresholds.map(({ minValue, promotionValue }, index) => ({
      id: rangeId(index),
      minValue,
      maxValue: thresholds[index + 1]?.minValue ?? 99_999_999,
      promotionValue,
    })),
    giftList: thresholds.flatMap(({ gifts }, index) =>
      gifts.map((gift) => ({
        ...giftOf(company, gift),
        rangeId: rangeId(index),
        orientNumber: prepaid?.left,
      })),
    ),
    goodsList: company.goods
      .filter((goods) => goodsIds.includes(goods.id))
      .map((goods) => {
        const { goodsName, norms, barcode, unit, price }: GoodsLine = goodsRow(company, goods, purpose, {
          promotion,
        });
        return {
          goodsId: goods.id,
          goodsName,
          norms: norms ?? '',
          barcode: barcode ?? '',
          unit: unit ?? '',
          newPrice: Number(price),
        };
      }),
  };
}

export const customerPromotionHandlers = handlers({
  '/customer/promotion/list': ({ customerId }, { company }) =>
    reply(offersTo(company, customerId).map((promotion) => customerPromotion(company, promotion))),
});
