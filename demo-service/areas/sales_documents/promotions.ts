import { handlers, matches, pageOf, refuse, reply } from '../../handlers';
import type { Company } from '../../installation';
import { cents } from '../../sample/random';

type Promotion = Company['promotions'][number];

const everybody = '全部';

const typesOf = ({ customerTypes }: Company, kind: 2 | 3) =>
  customerTypes.filter(({ type }) => type === kind).map(({ name }) => name);

function summaryOf(company: Company, promotion: Promotion) {
  const { id, name, type, status, startDate, endDate, departId, goodsIds } = promotion;
  const goods = company.goods.filter((one) => goodsIds.includes(one.id));
  return {
    id,
    name,
    type,
    status,
    startDate,
    endDate,
    departName: company.departments.find((one) => one.id === departId)?.name ?? everybody,
    brandNames: [...new Set(goods.map(({ brandName }) => brandName))].join(','),
    customerTypes: typesOf(company, 2).join(','),
    customerLevels: typesOf(company, 3).join(','),
  };
}

function goodsOf(company: Company, goodsId: number, percent = 100) {
  const { id, name, price, barcode, norms, packNorms, unit } =
    company.goods.find((one) => one.id === goodsId) ?? {};
  return {
    id,
    goodsName: name,
    barcode,
    norms,
    packNorms,
    unit,
    price: cents(((price ?? 0) * percent) / 100),
  };
}

export const promotionHandlers = handlers({
  '/promotion/list': ({ condition, ...paging }, { company }) =>
    pageOf(
      company.promotions
        .map((promotion) => summaryOf(company, promotion))
        .filter(({ name, brandNames }) => matches(condition, name, brandNames)),
      paging,
      (summary) => summary,
    ),
  '/promotion/detail': ({ id }, { company }) => {
    const promotion = company.promotions.find((one) => one.id === id);
    if (!promotion) return refuse('促销活动不存在');
    const { thresholds, goodsIds, priceRatio } = promotion;
    return reply({
      ...summaryOf(company, promotion),
      customerLevelVoList: typesOf(company, 3).map((customerLevelName) => ({ customerLevelName })),
      customerTypeVoList: typesOf(company, 2).map((customerTypeName) => ({ customerTypeName })),
      promotionThresholdVoList: thresholds.map(({ minValue, promotionValue, gifts }) => ({
        minValue,
        promotionValue,
        promotionGiftVoList: gifts.map(({ goodsId, number }) => ({ ...goodsOf(company, goodsId), number })),
      })),
      promotionRangeGoodsList: goodsIds.map((goodsId) => goodsOf(company, goodsId, priceRatio)),
    });
  },
});
