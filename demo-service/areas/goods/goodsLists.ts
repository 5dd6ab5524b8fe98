import type { ApiResult } from '../../../src/core/api/contract';
import type { GoodsLine } from '../../../src/documents';
import type { GoodsListReply, GoodsRow } from '../../../src/documents/goodsLists/goodsListRequest';
import type { CompanyGoodsPath } from '../../../src/documents/goodsLists/goodsLists';
import { prepaidToSuppliers, stockOf } from '../../books';
import { areaOf, lineOf, type Offer, orientType, type Purpose, tablesOf } from '../../books/goodsRows';
import { handlers, matches, page, reply } from '../../handlers';
import type { Company } from '../../installation';
import { offersTo } from '../sales/customerPromotions';
import { generals } from './goods';

type Goods = Company['goods'][number];

interface Asked {
  text?: string | null;
  page?: number;
  pageSize: number;
  categoryId?: number | null;
  warehouse?: number | string;
  customerId?: number | null;
}

interface Entry {
  goods: Goods;
  promotion?: Offer;
  /** What the line draws on when its supplier was paid in advance. */
  paid?: Pick<GoodsLine, 'orientId' | 'orientType' | 'remainNumber'>;
}

/** Goods that were paid in advance stand in the list a second time. */
function paidEntries(company: Company): (goods: Goods) => Entry[] {
  const payments = prepaidToSuppliers(company);
  return (goods) =>
    payments
      .filter(({ goodsIds }) => goodsIds.includes(goods.id))
      .map(({ id, type, left }) => ({
        goods,
        paid: { orientId: id, orientType: type, ...(type === orientType.goods && { remainNumber: left }) },
      }));
}

/** Goods with a special price or paid in advance stand in the list twice, as they can be sold both ways. */
function entriesOf(goods: Goods, offers: readonly Offer[]): Entry[] {
  const own = offers.filter(({ goodsIds }) => goodsIds.includes(goods.id));
  const entries = own.map((promotion) => ({ goods, promotion }));
  return own.some(({ type }) => type < 3) ? entries : [...entries, { goods }];
}

interface Wanted {
  only?: (goods: Goods) => boolean;
  /** What stands in the list beside the goods itself. */
  more?: (goods: Goods) => Entry[];
}

function list(
  company: Company,
  purpose: Purpose,
  asked: Asked,
  { only = () => true, more = () => [] }: Wanted = {},
) {
  const { categoryId, text, customerId } = asked;
  const warehouse = Number(asked.warehouse) || undefined;
  const within = new Set(
    company.categories.filter(({ id, pid }) => id === categoryId || pid === categoryId).map(({ id }) => id),
  );
  const offers = purpose === 'sale' ? offersTo(company, customerId) : [];
  const found = company.goods
    .filter(
      (goods) =>
        goods.valid === 1 &&
        (!categoryId || within.has(goods.categoryId)) &&
        matches(text, goods.name, goods.pinyin, goods.pyjc, goods.barcode, goods.producer) &&
        only(goods),
    )
    .flatMap((goods) => [...entriesOf(goods, offers), ...more(goods)]);
  const { item, ...answer } = page(found, { currentPage: asked.page, pageSize: asked.pageSize });
  const shown = item?.list ?? [];
  const tables = tablesOf(
    company,
    shown.map(({ goods }) => goods),
    customerId,
  );
  const rows = shown.map(({ goods, promotion, paid }) => ({
    ...lineOf(tables, goods, purpose, { warehouse, promotion }),
    ...paid,
  }));
  return { ...answer, item: { list: rows, total: found.length } } satisfies ApiResult<GoodsListReply>;
}

const purposes: Record<CompanyGoodsPath, Purpose> = {
  '/common/company/goods/list1': 'purchase',
  '/common/company/goods/list1t': 'purchase',
  '/common/company/goods/list2': 'sale',
  '/common/company/goods/list2t': 'sale',
  '/common/company/goods/list3': 'stock',
  '/common/company/goods/list3i': 'stock',
  '/common/company/goods/list4': 'stock',
  '/common/company/goods/list5': 'purchase',
  '/common/company/goods/list6': 'sale',
  '/common/company/goods/list7': 'sale',
  '/common/company/goods/list8': 'sale',
  '/common/company/goods/list9': 'stock',
  '/common/company/goods/list10': 'purchase',
  '/common/company/goods/list11': 'stock',
  '/common/company/goods/list12': 'stock',
  '/common/company/goods/list13': 'stock',
  '/common/company/goods/list14': 'stock',
};

/** Goods that orders and receipts buy. */
const boughtPaths = ['/common/company/goods/list1', '/common/company/goods/list5'];

/** Goods that are counted: a general product stands for its children, and shelves without stock may be left out. */
const countedPath: CompanyGoodsPath = '/common/company/goods/list11';

const stockedIn = (company: Company, warehouse: unknown) =>
  new Set(
    stockOf(company)
      .filter(({ warehouseId, baseNumber }) => warehouseId === Number(warehouse) && baseNumber > 0)
      .map(({ goodsId }) => goodsId),
  );

/** The rows with what only some lists tell of their goods. */
function telling(company: Company, rows: GoodsRow[], more: (goods: Goods) => object): GoodsRow[] {
  const goods = new Map(company.goods.map((one) => [one.id, one]));
  return rows.map((row) => {
    const one = goods.get(row.goodsId);
    return one ? { ...row, ...more(one) } : row;
  });
}

/** Who counts goods has to find them. */
const shelved = (goods: Goods) => ({ categoryName: goods.categoryName, warehouseAreaName: areaOf(goods) });

/** Appeals and reports tell others of goods, who know them by the platform's library. */
const publicPaths = ['/common/company/goods/list7', '/common/company/goods/list8'];
const published = ({ platGoodsId, brandId, categoryName }: Goods) => ({
  platGoodsId,
  brandId,
  classiTitle: categoryName,
});

/** Goods that are ordered from several suppliers at once name their own. */
const suppliedPath: CompanyGoodsPath = '/common/company/goods/list10';
const suppliedBy =
  ({ suppliers }: Company) =>
  ({ supplierId }: Goods) => ({ merchantName: suppliers.find(({ id }) => id === supplierId)?.name });

const generalRows = (company: Company, text: string | null) =>
  generals(company)
    .filter(({ name }) => matches(text, name))
    .map(({ id, name, code, packNorms, unit, children }) => ({
      goodsId: id,
      goodsName: name,
      code,
      packNorms,
      unit,
      childGoods: children,
    }));

const companyLists = handlers(
  Object.fromEntries(
    Object.entries(purposes).map(([path, purpose]) => [
      path,
      (
        body: {
          keyword?: string | null;
          page?: number;
          /** Without it the whole list comes. */
          pageSize?: number;
          goodsTypeId?: number;
          brandId?: number;
          warehouse?: number | string;
          customerId?: number;
          supplierId?: number;
          zeroInventory?: 0 | 1;
        },
        { company }: { company: Company },
      ) => {
        const { supplierId, brandId, warehouse, keyword, goodsTypeId } = body;
        const { pageSize = company.goods.length } = body;
        const asked = { ...body, pageSize, text: keyword, categoryId: goodsTypeId };
        const stocked = body.zeroInventory === 1 ? stockedIn(company, warehouse) : undefined;
        const answer = list(company, purpose, asked, {
          only: (goods) =>
            // Goods whose supplier nobody has named are bought wherever there are some.
            (!supplierId || !goods.supplierId || goods.supplierId === supplierId) &&
            (!brandId || goods.brandId === brandId) &&
            (!stocked || stocked.has(goods.id)),
          more: boughtPaths.includes(path) ? paidEntries(company) : undefined,
        });
        const more = publicPaths.includes(path) ? published : path === suppliedPath && suppliedBy(company);
        if (more) {
          const { list: rows, total } = answer.item;
          return { ...answer, item: { list: telling(company, rows, more), total } };
        }
        if (path !== countedPath) return answer;
        const general = goodsTypeId ? [] : generalRows(company, keyword ?? null);
        return {
          ...answer,
          item: { ...answer.item, list: [...general, ...telling(company, answer.item.list, shelved)] },
        };
      },
    ]),
  ),
);

export const goodsListHandlers = {
  ...companyLists,
  ...handlers({
    '/common/company/goods/list9': (body, { company }) => {
      if (!('kw' in body)) {
        return list(company, 'stock', { ...body, text: body.keyword, categoryId: body.goodsTypeId });
      }
      const found = company.goods.filter(({ name, pinyin, pyjc, barcode }) =>
        matches(body.kw, name, pinyin, pyjc, barcode),
      );
      return reply(found.map(({ id, name }) => ({ id, name, goodsId: id, goodsName: name })));
    },
    '/category/list': (_, { company }) => reply(company.categories),
    '/common/company/goods/list2/recommend': (body, { company }) =>
      list(company, 'sale', { ...body, text: body.keyword }, { only: ({ id }) => id % 7 === 1 }),
    '/business/sale/goods/new/list': (body, { company }) =>
      list(
        company,
        'sale',
        { ...body, text: body.condition, page: body.currentPage },
        { only: ({ id }) => id > company.goods.length - 30 },
      ),
    '/business/sale/goods/promotion/list': (body, { company }) => {
      const offered = new Set(offersTo(company).flatMap(({ goodsIds }) => goodsIds));
      return list(
        company,
        'sale',
        { ...body, text: body.condition, page: body.currentPage },
        { only: ({ id }) => offered.has(id) },
      );
    },
    '/business/sale/goods/preference/list': (body, { company }) =>
      list(
        company,
        'sale',
        { ...body, text: body.condition, page: body.currentPage },
        { only: ({ id }) => (id + Number(body.customerId)) % 9 === 0 },
      ),
  }),
};
