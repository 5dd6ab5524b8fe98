import type { PriceEntry } from '../../../src/documents/rules';
import type { CompanyGoods } from '../../../src/goods';
import { priceIn } from '../../books/goodsRows';
import type { Context } from '../../handlers';
import type { Company } from '../../installation';
import { companyId } from '../../sample/people';

type Goods = Company['goods'][number];

const costType = 3;

/** What the client saved of a goods beyond the columns that other lists read. */
const savedRecords = (company: Company) => company.table<CompanyGoods>('goodsRecords', () => []);

function unitsOf({ goodsUnits }: Company, goodsId: number) {
  return goodsUnits
    .filter((unit) => unit.companyGoodsId === goodsId)
    .map(({ unitName, value, barcode }) => ({ unitName, value, barcode }));
}

/** What goods cost is a price of its own, which not every role may see. */
export const seesCost = ({ company, user }: Context): boolean =>
  company.roles.some(({ id, priceTypeIds }) => id === user.roleId && priceTypeIds.includes(costType));

/** One price for each price type and unit. */
export function pricesOf(company: Company, goodsId: number, withCost = true) {
  const own = company.goodsPrices.filter((price) => price.goodsId === goodsId);
  const units = unitsOf(company, goodsId);
  const shown = company.priceTypes.filter(({ id }) => withCost || id !== costType);
  return shown.flatMap(({ id, name }) => {
    const prices = own.filter(({ priceTypeId }) => priceTypeId === id);
    return units.map((unit) => ({
      goodsId,
      priceTypeId: id,
      priceTypeName: name,
      unit: unit.unitName,
      price: priceIn(prices, unit),
    }));
  });
}

/** The same prices as quotations read them. */
export function priceListOf(company: Company, goodsId: number): PriceEntry[] {
  const units = unitsOf(company, goodsId);
  return pricesOf(company, goodsId).map(({ priceTypeId, unit, price }) => {
    const number = units.find(({ unitName }) => unitName === unit)?.value;
    return { priceTypeId, unit, price, number, value: price };
  });
}

export function costOf(company: Company, goodsId: number): number {
  return (
    company.goodsPrices.find((price) => price.goodsId === goodsId && price.priceTypeId === costType)?.price ??
    0
  );
}

export function goodsRecord(company: Company, goods: Goods, withCost = true): CompanyGoods {
  const supplier = company.suppliers.find(({ id }) => id === goods.supplierId);
  const { id, name, code, barcode, unit, norms, packNorms, days, price, indx, note, producer } = goods;
  return {
    id,
    name,
    code,
    barcode,
    unit,
    norms,
    packNorms,
    days,
    price,
    indx,
    note,
    producer,
    categoryId: goods.categoryId,
    categoryName: goods.categoryName,
    brandId: goods.brandId,
    brandName: goods.brandName,
    step: 1,
    producerId: null,
    goodsSupplier: supplier ? { supplierId: supplier.id, supplierName: supplier.name } : null,
    companyGoodsImgVoList: goods.img
      ? [
          {
            companyGoodsImg: { id, imgName: `${name}.svg`, indx: 1, type: 1 },
            miniioFile: { id, fileName: `${name}.svg`, suffix: '.svg', url: goods.img },
          },
        ]
      : [],
    ...savedRecords(company).find((record) => record.id === id),
    companyGoodsUnitsList: unitsOf(company, id),
    arrivePrice: withCost ? costOf(company, id) : undefined,
    goodsPriceVoList: pricesOf(company, id, withCost),
  };
}

/** What goods cost has a field of its own, and a larger unit may be left without a price. */
function pricesIn({ priceTypes }: Company, { unit, arrivePrice, goodsPriceVoList }: CompanyGoods) {
  const typed = (goodsPriceVoList ?? []).filter(({ price }) => Number(price));
  const smallest = priceTypes.map(({ id: priceTypeId }) => {
    const own = typed.find((row) => row.priceTypeId === priceTypeId && row.unit === unit);
    return { priceTypeId, unit, price: (priceTypeId === costType ? arrivePrice : own?.price) ?? 0 };
  });
  return [...smallest, ...typed.filter((row) => row.unit !== unit)];
}

/** Of its units and prices: apart from those that the company began with, as a device keeps one row for each id. */
const rowId = (goodsId: number, index: number) => 1_000_000 + goodsId * 100 + index;

export function storeGoods(company: Company, record: CompanyGoods): number {
  const known = company.goods.find(({ id }) => id === record.id);
  // Never that of deleted goods, whose stock has a history: their prices are still there.
  const id = known?.id ?? company.goodsPrices.reduce((last, { goodsId }) => Math.max(last, goodsId), 0) + 1;
  const [front] = record.companyGoodsImgVoList ?? [];
  const columns = {
    name: record.name ?? '',
    barcode: record.barcode ?? '',
    unit: record.unit ?? '',
    norms: record.norms ?? '',
    packNorms: record.packNorms ?? '',
    days: Number(record.days),
    price: Number(record.price),
    indx: Number(record.indx),
    note: record.note ?? '',
    producer: record.producer ?? '',
    categoryId: Number(record.categoryId),
    categoryName: record.categoryName ?? '',
    brandId: Number(record.brandId),
    brandName: record.brandName ?? '',
    supplierId: Number(record.goodsSupplier?.supplierId),
    code: record.code || `SP${String(id).padStart(5, '0')}`,
    img: front?.miniioFile?.url ?? '',
  };
  if (known) Object.assign(known, columns);
  else {
    company.goods.unshift({
      ...columns,
      id,
      companyId,
      platGoodsId: record.platGoodsId ?? 0,
      type: 1,
      pinyin: '',
      pyjc: '',
      batch: 0,
      productionTimeEnable: 0,
      valid: 1,
      online: 0,
    });
  }

  const others = savedRecords(company).filter((saved) => saved.id !== id);
  savedRecords(company).splice(0, Number.POSITIVE_INFINITY, ...others, { ...record, id, code: columns.code });
  replaceRows(
    company.goodsUnits,
    ({ companyGoodsId }) => companyGoodsId === id,
    (record.companyGoodsUnitsList ?? []).map((unit, index) => ({
      id: rowId(id, index),
      companyId,
      companyGoodsId: id,
      unitName: unit.unitName,
      value: Number(unit.value),
      barcode: unit.barcode ?? (index === 0 ? columns.barcode : ''),
    })),
  );
  replaceRows(
    company.goodsPrices,
    ({ goodsId }) => goodsId === id,
    pricesIn(company, record).map((price, index) => ({
      id: rowId(id, index),
      companyId,
      goodsId: id,
      priceTypeId: price.priceTypeId,
      priceTypeCode: company.priceTypes.find((type) => type.id === price.priceTypeId)?.code ?? '',
      price: Number(price.price),
      unit: price.unit,
    })),
  );
  return id;
}

function replaceRows<Row>(table: Row[], isOld: (row: Row) => boolean, rows: Row[]): void {
  table.splice(0, Number.POSITIVE_INFINITY, ...table.filter((row) => !isOld(row)), ...rows);
}
