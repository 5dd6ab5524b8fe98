import type { GoodsRow } from '../../src/documents/goodsLists/goodsListRequest';
import type { SampleCompany } from '../sample';
import { cents } from '../sample/random';
import type { Prepaid } from './prepaid';
import { type StockRow, stockOf } from './stock';
import type { BookDocument } from './types';

type Goods = SampleCompany['goods'][number];
/** A promotion as one customer has it. */
export type Offer = SampleCompany['promotions'][number] & { prepaid?: Prepaid };

/** What a list is for decides its prices and whether promotions stand in it. */
export type Purpose = 'sale' | 'purchase' | 'stock';

const priceTypes: Record<Purpose, number> = { sale: 1, purchase: 3, stock: 3 };

type Prices = readonly Pick<SampleCompany['goodsPrices'][number], 'unit' | 'price'>[];
type Unit = Pick<SampleCompany['goodsUnits'][number], 'unitName' | 'value'>;

/** Of one goods and price type, the smallest unit first: a unit without a price of its own takes that of the smallest. */
export const priceIn = (prices: Prices, { unitName, value }: Unit): number =>
  prices.find(({ unit }) => unit === unitName)?.price ?? cents((prices[0]?.price ?? 0) * value);

/** What the rows of goods are made of; large tables are narrowed to the goods of one page. */
type Tables = Pick<SampleCompany, 'goodsUnits' | 'goodsPrices' | 'warehouses'> & { stock: StockRow[] };

/** With the prices of this customer, if he has some of his own. */
export function tablesOf(
  company: SampleCompany,
  goods: readonly Goods[],
  customerId?: number | null,
): Tables {
  const ids = new Set(goods.map(({ id }) => id));
  const own = company.customerPrices.filter((price) => price.customerId === customerId);
  const goodsUnits = company.goodsUnits.filter(({ companyGoodsId }) => ids.has(companyGoodsId));
  const sizeOf = (name: string, id: number) =>
    goodsUnits.find(({ unitName, companyGoodsId }) => unitName === name && companyGoodsId === id)?.value ?? 1;
  return {
    goodsUnits,
    goodsPrices: company.goodsPrices
      .filter(({ goodsId }) => ids.has(goodsId))
      .map((usual) => {
        const price = own.find(({ goodsId }) => goodsId === usual.goodsId)?.price;
        if (!price || usual.priceTypeId !== priceTypes.sale) return usual;
        return { ...usual, price: cents(price * sizeOf(usual.unit, usual.goodsId)) };
      }),
    stock: stockOf(company, ids),
    warehouses: company.warehouses,
  };
}

export const orientType = { money: 1, goods: 2 };

/** The basic unit leads, also where somebody made a smaller one; the largest stands last. */
export function unitsOf({ goodsUnits }: Pick<Tables, 'goodsUnits'>, goodsId: number, prices: Prices = []) {
  return goodsUnits
    .filter(({ companyGoodsId }) => companyGoodsId === goodsId)
    .sort((a, b) => Number(b.value === 1) - Number(a.value === 1) || a.value - b.value)
    .map(({ unitName, value, barcode }) => ({
      unitName,
      value,
      barcode,
      unitPrice: priceIn(prices, { unitName, value }),
    }));
}

interface Told {
  /** Whose stock is told; that of all unless given. */
  warehouse?: number | null;
  /** Under which the goods stand in the list. */
  promotion?: Offer;
}

export function lineOf(
  tables: Tables,
  goods: Goods,
  purpose: Purpose,
  { warehouse, promotion }: Told = {},
): GoodsRow {
  const prices = (type: number, percent = 100) =>
    tables.goodsPrices
      .filter(({ goodsId, priceTypeId }) => goodsId === goods.id && priceTypeId === type)
      .map((row) => ({ unit: row.unit, price: cents((row.price * percent) / 100) }));
  const own = prices(priceTypes[purpose], promotion?.priceRatio);
  const cost = prices(priceTypes.purchase)[0]?.price ?? 0;
  const batches = tables.stock.filter(
    (row) => row.goodsId === goods.id && (!warehouse || row.warehouseId === warehouse),
  );
  const names = new Map(tables.warehouses.map(({ id, name }) => [id, name]));
  const { id, name, code, barcode, norms, packNorms, unit, img, batch, productionTimeEnable } = goods;
  const { brandName, days } = goods;
  const baseNumber = batches.reduce((sum, row) => sum + row.baseNumber, 0);
  return {
    goodsId: id,
    goodsName: name,
    code,
    barcode,
    norms,
    packNorms,
    unit,
    price: own[0]?.price ?? 0,
    gus: unitsOf(tables, id, own),
    arrivePrice: cost,
    lastPurchasePrice: cost,
    step: 1,
    batchEnable: batch,
    produceEnable: productionTimeEnable,
    baseNumber,
    stock: baseNumber,
    brand: brandName,
    brandName,
    days,
    ...(purpose === 'purchase' && { merchantId: goods.supplierId }),
    producer: goods.producer,
    sgpbs: batches.map((row) => ({
      produceDate: row.produceDate,
      batch: row.batch,
      baseNumber: row.baseNumber,
      warehouseName: names.get(row.warehouseId) ?? '',
      produceEnable: productionTimeEnable,
    })),
    url: img,
    ...(promotion && { promotionId: promotion.id, promotionType: promotion.type }),
    ...(promotion?.prepaid && {
      orientId: promotion.prepaid.id,
      orientType: orientType[promotion.prepaid.by],
      orientNumber: promotion.prepaid.by === 'goods' ? promotion.prepaid.left : 0,
    }),
  };
}

/** In which part of a warehouse goods lie: their categories are kept together. */
export const areaOf = ({ categoryName }: Pick<Goods, 'categoryName'>) => `${categoryName}区`;

/** One goods as lists show it, with its stock of today. */
export function goodsRow(company: SampleCompany, goods: Goods, purpose: Purpose, told?: Told): GoodsRow {
  return lineOf(tablesOf(company, [goods]), goods, purpose, told);
}

/** The lines of a document with what the client needs to change them: units, stock and the switches of their goods. */
export function linesOf(
  company: SampleCompany,
  { lines, warehouseId, merchantId }: BookDocument,
  purpose: Purpose,
) {
  const ids = new Set(lines.map(({ goodsId }) => goodsId));
  const goods = company.goods.filter(({ id }) => ids.has(id));
  const tables = tablesOf(company, goods, merchantId);
  // As the lists of goods to buy: they tell what all warehouses hold.
  const warehouse = purpose === 'purchase' ? undefined : warehouseId;
  const rows = new Map(goods.map((one) => [one.id, lineOf(tables, one, purpose, { warehouse })]));
  return lines.map((line) => ({ ...rows.get(line.goodsId), ...line }));
}
