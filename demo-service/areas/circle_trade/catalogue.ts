import type { BodyOf } from '../../../src/core/api/contract';
import type { CircleGoods, CustomerPromotion } from '../../../src/documents/rules';
import { lineOf, type Offer, orientType, tablesOf, unitsOf } from '../../books/goodsRows';
import { day } from '../../clock';
import { handlers, matches, page, reply } from '../../handlers';
import type { Company } from '../../installation';
import { customerPromotion } from '../sales/customerPromotions';
import { approvedSuppliers } from './suppliers';

type Goods = Company['goods'][number];

/** What the supplier sells, by the id of his own company on the platform. */
function suppliedGoods(company: Company, supplierId: number): Goods[] {
  const own = company.suppliers.find(({ onlineId }) => onlineId > 0 && onlineId === supplierId);
  return company.goods.filter((goods) => goods.valid === 1 && goods.supplierId === own?.id);
}

const offer = (
  supplierId: number,
  index: number,
  goods: readonly Goods[],
  terms: Pick<Offer, 'name' | 'type' | 'thresholds'> & Partial<Offer>,
): Offer => ({
  id: supplierId * 10 + index,
  companyId: supplierId,
  code: `GH${supplierId}${index}`,
  goodsIds: goods.map(({ id }) => id),
  status: 1,
  startDate: day(-10),
  endDate: day(30),
  departId: 0,
  note: '',
  ...terms,
});

/** The supplier's promotions, and what the buyer has paid him in advance. */
function offersOf(company: Company, supplierId: number): Offer[] {
  const goods = suppliedGoods(company, supplierId);
  const [given, kept] = goods;
  if (!given || !kept) return [];
  const box = Math.max(...unitsOf(company, given.id).map(({ value }) => value));
  const prepaid = (index: number, by: 'money' | 'goods', left: number) => ({
    type: 4 as const,
    by,
    prepaid: {
      id: supplierId * 10 + index,
      code: `YS${supplierId}${index}`,
      customerId: 0,
      promotionId: supplierId * 10 + index,
      by,
      left,
    },
  });
  return [
    offer(supplierId, 1, goods.slice(2, 8), {
      name: '满500减20',
      type: 1,
      thresholds: [
        { minValue: 500, promotionValue: 20, gifts: [] },
        { minValue: 1000, promotionValue: 50, gifts: [] },
      ],
    }),
    offer(supplierId, 2, goods.slice(8, 12), {
      name: '满300有礼',
      type: 2,
      thresholds: [
        { minValue: 300, promotionValue: 0, gifts: [{ goodsId: given.id, number: 6 }] },
        { minValue: 800, promotionValue: 0, gifts: [{ goodsId: given.id, number: 2 * box }] },
      ],
    }),
    offer(supplierId, 3, goods.slice(12, 15), {
      name: '新品尝鲜价',
      type: 3,
      thresholds: [],
      priceRatio: 90,
    }),
    offer(supplierId, 4, goods.slice(15, 17), {
      name: '预存1000送100',
      thresholds: [{ minValue: 1000, promotionValue: 100, gifts: [] }],
      ...prepaid(4, 'money', 360),
    }),
    offer(supplierId, 5, [kept], {
      name: '预存货',
      thresholds: [{ minValue: 2000, promotionValue: 0, gifts: [{ goodsId: kept.id, number: 40 }] }],
      ...prepaid(5, 'goods', 40),
    }),
  ];
}

type Gift = NonNullable<CustomerPromotion['giftList']>[number];

/** Suppliers give whole boxes where they can, and name the goods' units only. */
function inBoxes({ tus, basicNumber, ...gift }: Gift): Gift {
  const box = gift.gus?.at(-1);
  if (!box || gift.number % box.value) return gift;
  return { ...gift, number: gift.number / box.value, unit: box.unitName };
}

/** As the buyer reads them when he orders and when he settles. */
export const supplierPromotions = (company: Company, supplierId: number): CustomerPromotion[] =>
  offersOf(company, supplierId).map((one) => {
    const promotion = customerPromotion(company, one, 'purchase');
    return one.type === 2 ? { ...promotion, giftList: promotion.giftList?.map(inBoxes) } : promotion;
  });

interface Entry {
  goods: Goods;
  promotion?: Offer;
}

/** Under a special price or paid in advance goods stand there a second time, at their usual price. */
function entriesOf(company: Company, supplierId: number): Entry[] {
  const offers = offersOf(company, supplierId);
  return suppliedGoods(company, supplierId).flatMap((goods) => {
    const own = offers.filter(({ goodsIds }) => goodsIds.includes(goods.id));
    const under = own.map((promotion) => ({ goods, promotion }));
    return own.some(({ type }) => type < 3) ? under : [...under, { goods }];
  });
}

function rowsOf(company: Company, entries: readonly Entry[]): CircleGoods[] {
  const tables = tablesOf(
    company,
    entries.map(({ goods }) => goods),
  );
  return entries.map(({ goods, promotion }): CircleGoods => {
    const row = lineOf(tables, goods, 'purchase', { promotion });
    const { goodsId, goodsName, code, barcode, norms, packNorms, unit, gus, price, days } = row;
    const { promotionId, promotionType, orientId, orientNumber } = row;
    const { id, brandId, brandName, img } = goods;
    return {
      goodsId,
      goodsName,
      code,
      barcode,
      norms,
      packNorms,
      unit,
      gus,
      price,
      days,
      promotionId,
      promotionType,
      orientId,
      orientType: promotion?.by && orientType[promotion.by],
      orientNumber,
      brandId,
      brandName,
      step: id % 10 === 0 ? 6 : 1,
      stockNumber: (id * 37) % 900,
      produceDate: id % 3 === 0 ? day(-20 - (id % 30)) : '',
      batch: id % 6 === 0 ? `P${id}` : '',
      imgUrl: img,
    };
  });
}

/** What the supplier offers, row by row as the catalogue shows it: all of it, or some goods under all their promotions. */
export const catalogueOf = (company: Company, supplierId: number, only?: readonly { goodsId: number }[]) => {
  const ids = only && new Set(only.map(({ goodsId }) => goodsId));
  return rowsOf(
    company,
    entriesOf(company, supplierId).filter(({ goods }) => !ids || ids.has(goods.id)),
  );
};

/** A group stands for the categories under it. */
function inCategories(company: Company, ids?: readonly number[] | null) {
  const chosen = company.categories.filter(({ id, pid }) => ids?.includes(id) || ids?.includes(pid));
  return ({ goods }: Entry) => !ids?.length || chosen.some(({ id }) => id === goods.categoryId);
}

const isRecommended = ({ goods }: Entry) => goods.id % 7 === 1;

type Asked = Pick<
  BodyOf<'/business/circle/purchase/goods/list'>,
  'condition' | 'currentPage' | 'pageSize' | 'supplierId'
>;

const searched = (company: Company, { supplierId, condition }: Pick<Asked, 'supplierId' | 'condition'>) =>
  entriesOf(company, supplierId ?? 0).filter(({ goods: { name, pinyin, pyjc, barcode, producer } }) =>
    matches(condition, name, pinyin, pyjc, barcode, producer),
  );

function list(company: Company, asked: Asked, only: (entry: Entry) => boolean = () => true) {
  const found = searched(company, asked).filter(only);
  const { item } = page(found, asked);
  return reply({ list: rowsOf(company, item?.list ?? []), total: found.length });
}

export const catalogueHandlers = handlers({
  '/category/supplier/list': (supplierId, { company }) => {
    const sold = new Set(suppliedGoods(company, supplierId).map(({ categoryId }) => categoryId));
    return reply(company.categories.filter(({ id }) => sold.has(id)).map(({ id, name }) => ({ id, name })));
  },
  '/business/circle/purchase/promotion/list': ({ supplierId }, { company }) =>
    reply(supplierPromotions(company, supplierId)),
  '/business/circle/purchase/goods/list': ({ goodsType, ...asked }, { company }) =>
    list(company, asked, inCategories(company, goodsType)),
  // For an order that was made of a cart already: the goods chooser reads the stock from another field.
  '/business/circle/purchase/query/goods/list': ({ goodsType, ...asked }, { company }) => {
    const { item } = list(company, asked, inCategories(company, goodsType));
    const rows = (item?.list ?? []).map(({ id: _, ...goods }) => ({
      ...goods,
      baseNumber: goods.stockNumber,
    }));
    return reply({ list: rows, total: item?.total ?? 0 });
  },
  '/business/circle/purchase/goods/recommend/list': (asked, { company }) =>
    list(company, asked, isRecommended),
  '/business/circle/purchase/goods/recommend/list/batch': (
    { supplierCompanyIds, condition, ...paging },
    { company },
  ) =>
    page(
      approvedSuppliers(company)
        .map(({ onlineId }) => onlineId)
        .filter((id) => supplierCompanyIds.length === 0 || supplierCompanyIds.includes(id))
        .flatMap((supplierCompanyId) => {
          const found = searched(company, { supplierId: supplierCompanyId, condition });
          return rowsOf(company, found.filter(isRecommended)).map((row) => ({
            ...row,
            supplierCompanyId,
            // Of the recommendation: neither its goods' id nor that of a line in a cart.
            id: 2 * row.goodsId + 1,
          }));
        }),
      paging,
    ),
  '/business/circle/purchase/goods/new/list': (asked, { company }) => {
    const newest = new Set(suppliedGoods(company, asked.supplierId).slice(-10));
    return list(company, asked, ({ goods }) => newest.has(goods));
  },
  '/business/circle/purchase/goods/promotion/list': ({ promotionIds, ...asked }, { company }) =>
    list(
      company,
      asked,
      ({ promotion }) => !!promotion && (!promotionIds?.length || promotionIds.includes(promotion.id)),
    ),
  '/business/circle/purchase/goods/preference/list': (asked, { company }) =>
    list(company, asked, ({ goods }) => goods.id % 5 === 0),
});
