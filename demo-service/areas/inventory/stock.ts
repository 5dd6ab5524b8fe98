import { toFixed } from '../../../src/core/numbers';
import { getLargeAndLittleNumber } from '../../../src/core/units';
import { availableStock, type StockRow, stockOf, sum } from '../../books';
import { areaOf, tablesOf, unitsOf } from '../../books/goodsRows';
import { type Context, handlers, matches, page, refuse, reply } from '../../handlers';
import type { Company } from '../../installation';
import { costsOf } from '../reports/lineReports';

type Goods = Company['goods'][number];
type StockBooks = typeof stockOf;

interface Asked {
  condition?: string | null;
  supplierIds: number[];
  warehouseIds: number[];
}

const among = (ids: readonly number[], id: number) => ids.length === 0 || ids.includes(id);

const asked = ({ goods }: Company, { condition, supplierIds }: Asked) =>
  goods.filter(
    ({ name, pinyin, pyjc, brandName, barcode, supplierId }) =>
      among(supplierIds, supplierId) && matches(condition, name, pinyin, pyjc, brandName, barcode),
  );

const numberOf = (rows: readonly StockRow[]) => toFixed(sum(rows.map(({ baseNumber }) => baseNumber)), 4);

const cost = -1;
const costTable = 3;

/** The price types whose prices a user may see. */
const seenBy = ({ company, user }: Pick<Context, 'company' | 'user'>) =>
  company.roles.find(({ id }) => id === user.roleId)?.priceTypeIds ?? [];

function list(books: StockBooks, query: Asked & { pageSize: number }, context: Context) {
  const { company } = context;
  const { item } = page(asked(company, query), query);
  const shown = item?.list ?? [];
  const tables = tablesOf(company, shown);
  const stock = books(company, new Set(shown.map(({ id }) => id))).filter(({ warehouseId }) =>
    among(query.warehouseIds, warehouseId),
  );
  const seen = seenBy(context);
  const rowOf = ({ id, code, name, packNorms, img, unit }: Goods) => {
    const baseNumber = numberOf(stock.filter(({ goodsId }) => goodsId === id));
    const gus = unitsOf(tables, id);
    const priceOf = (type: number) =>
      tables.goodsPrices.find((price) => price.goodsId === id && price.priceTypeId === type)?.price ?? 0;
    return {
      goodsId: id,
      code,
      goodsName: name,
      packNorms,
      imgUrl: img,
      unit,
      gus,
      baseNumber,
      numberStr: getLargeAndLittleNumber({ gus, basicNumber: baseNumber, unit }).numberStr,
      arrivePrice: seen.includes(cost) ? priceOf(costTable) : undefined,
      goodsPrices: company.priceTypes
        .filter((type) => seen.includes(type.id))
        .map((type) => ({ priceTypeId: type.id, priceTypeName: type.name, price: priceOf(type.id) })),
    };
  };
  return reply({ list: shown.map(rowOf), total: item?.total ?? 0 });
}

export const stockHandlers = handlers({
  '/inventory/info/remind/real/list': (query, context) => list(stockOf, query, context),
  '/inventory/info/remind/list': (query, context) => list(availableStock, query, context),
  '/inventory/info/remind/summarizing': ({ type, ...query }, { company }) => {
    const books: StockBooks = type === 1 ? availableStock : stockOf;
    const costOf = costsOf(company);
    const rows = books(company, new Set(asked(company, query).map(({ id }) => id))).filter(
      ({ warehouseId }) => among(query.warehouseIds, warehouseId),
    );
    return reply({
      totalNum: numberOf(rows),
      totalPrice: sum(rows.map(({ goodsId, baseNumber }) => baseNumber * costOf(goodsId))),
    });
  },
  '/inventory/info/batch/list': ({ id }, { company }) => {
    const goods = company.goods.find((one) => one.id === id);
    if (!goods) return refuse('商品不存在');
    const { name, brandName, barcode, packNorms, unit } = goods;
    const gus = unitsOf(tablesOf(company, [goods]), id);
    const warehouses = new Map(company.warehouses.map((one) => [one.id, one.name]));
    const items = stockOf(company, new Set([id])).map(({ warehouseId, produceDate, baseNumber }) => ({
      produceDate,
      baseNumber,
      baseUnit: unit,
      warehouseName: warehouses.get(warehouseId),
      warehouseAreaName: areaOf(goods),
      numberStr: getLargeAndLittleNumber({ gus, basicNumber: baseNumber, unit }).numberStr,
    }));
    return reply({ name, brandName, barcode, packNorms, items });
  },
});
