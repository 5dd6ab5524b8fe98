import type { ChildGoods } from '../../../src/documents';
import type { GeneralProduct, GoodsItem } from '../../../src/goods';
import { stockOf } from '../../books';
import { handlers, matches, named, page, pageOf, refuse, removeRow, reply } from '../../handlers';
import type { Company } from '../../installation';
import { platformGoods } from '../../sample/platformGoods';
import { barcode } from '../../sample/random';
import { costOf, goodsRecord, priceListOf, pricesOf, seesCost, storeGoods } from './goodsRecords';

type Goods = Company['goods'][number];

interface General extends GeneralProduct {
  children: GeneralProduct[];
}

export const generals = (company: Company) => company.table<General>('generalGoods', () => []);

const unitNames = ['瓶', '盒', '袋', '包', '罐', '桶', '提', '捆', '箱', '件'];

function isAmong(
  { name, pinyin, pyjc, barcode, brandName }: Goods,
  text: string | null | undefined,
): boolean {
  return matches(text, name, pinyin, pyjc, barcode, brandName);
}

function itemOf(company: Company, goods: Goods, withCost: boolean): GoodsItem {
  const { id, code, name, norms, barcode, img, online, valid } = goods;
  return {
    id,
    code,
    name,
    norms,
    barcode,
    online,
    valid,
    url: img,
    type: 0,
    arrivePrice: withCost ? costOf(company, id) : undefined,
    goodsPriceList: pricesOf(company, id, withCost),
  };
}

function childOf(company: Company, goods: Goods): ChildGoods {
  const { id, code, name, barcode, packNorms, unit, price } = goods;
  return {
    id,
    goodsId: id,
    code,
    name,
    barcode,
    packNorms,
    unit,
    price,
    step: 1,
    arrivePrice: costOf(company, id),
    goodsPriceList: pricesOf(company, id)
      .filter((one) => one.unit === unit)
      .map(({ priceTypeName, price: own, priceTypeId }) => ({ priceTypeName, price: own, priceTypeId })),
  };
}

const sorted: Record<string, (goods: Goods) => string | number> = {
  name: ({ name }) => name,
  brand_name: ({ brandName }) => brandName,
  indx: ({ indx }) => indx,
  updated_time: ({ id }) => id,
};

function compare(a: string | number, b: string | number): number {
  return typeof a === 'number' && typeof b === 'number' ? a - b : String(a).localeCompare(String(b), 'zh');
}

function setColumn(company: Company, goodsId: number, columns: Partial<Goods>) {
  const goods = company.goods.find(({ id }) => id === goodsId);
  if (!goods) return refuse<null>('商品不存在');
  Object.assign(goods, columns);
  return reply(null);
}

export const goodsHandlers = handlers({
  '/common/price/type/list': (_, { company }) => reply(company.priceTypes),
  '/common/units/list': () => reply(unitNames.map((name) => ({ name }))),
  '/common/classification/list': () =>
    reply(['食品', '饮料', '日用品'].map((title, index) => ({ id: index + 1, title }))),
  '/my/factory/select/list': ({ kw }, { company }) => {
    const names = [...new Set(company.goods.map(({ producer }) => producer))];
    return page(
      names.filter((name) => matches(kw, name)).map((name) => ({ name })),
      { pageSize: 15 },
    );
  },
  '/common/company/brand/list': ({ kw }, { company }) =>
    reply(
      company.brands
        .filter(({ name, pinyin }) => matches(kw, name, pinyin))
        .map((brand) => ({ ...brand, factoryName: `${brand.name}食品有限公司` })),
    ),
  '/company/brand/query/list': ({ brandName }, { company }) =>
    reply(company.brands.filter(({ name, pinyin }) => matches(brandName, name, pinyin))),
  '/common/supplier/list': ({ keyword }, { company }) => reply(named(company.suppliers, keyword)),

  '/company/goods/list': (body, context) => {
    const { company } = context;
    const { categoryId, online, supplierId, valid, sortRule } = body;
    const found = company.goods.filter(
      (goods) =>
        isAmong(goods, body.condition) &&
        (!categoryId || goods.categoryId === Number(categoryId)) &&
        (!supplierId || goods.supplierId === Number(supplierId)) &&
        (!online || goods.online === Number(online)) &&
        (!valid || goods.valid === Number(valid)),
    );
    const value = sortRule && sorted[sortRule.column];
    if (value) found.sort((a, b) => compare(value(a), value(b)) * (sortRule.sort === 0 ? 1 : -1));
    const general = generals(company)
      .filter(({ name }) => matches(body.condition, name))
      .map((product): GoodsItem => ({ ...product, type: 1, valid: 1 }));
    const withCost = seesCost(context);
    return pageOf<Goods | GoodsItem, GoodsItem>([...general, ...found], body, (row) =>
      'companyId' in row ? itemOf(company, row, withCost) : row,
    );
  },
  '/company/goods/detail': (goodsId, context) => {
    const goods = context.company.goods.find(({ id }) => id === goodsId);
    return goods ? reply(goodsRecord(context.company, goods, seesCost(context))) : refuse('商品不存在');
  },
  '/company/goods/save': (record, context) => {
    const { company } = context;
    const { id, barcode } = record;
    const twin =
      barcode && company.goods.find((goods) => goods.barcode === barcode && goods.id !== record.id);
    if (twin) return refuse(`条码 ${barcode} 的商品已存在：${twin.name}`, 11, twin.id);
    // Who was not shown what they cost does not change it.
    const arrivePrice = id && !seesCost(context) ? costOf(company, id) : record.arrivePrice;
    return reply(storeGoods(company, { ...record, arrivePrice }));
  },
  '/company/goods/online/set': ({ id, online }, { company }) => setColumn(company, id, { online }),
  '/company/goods/valid/set': ({ id, valid }, { company }) => setColumn(company, id, { valid }),
  '/company/goods/del': ([goodsId], { company }) => {
    if (stockOf(company, new Set([goodsId])).some(({ baseNumber }) => baseNumber > 0)) {
      return refuse('商品还有库存，不能删除');
    }
    for (const table of [company.goods, generals(company)]) removeRow(table, goodsId);
    return reply(null);
  },
  '/company/goods/plat/goods/by/barcode': (body) =>
    page(
      platformGoods.filter(({ barcode, goodsName }) =>
        'page' in body
          ? matches(body.keyword, goodsName, barcode) && matches(String(body.barcode || ''), barcode)
          : barcode === body.barcode,
      ),
      {},
    ),

  // The goods of a supplier in the business circle; the sample company's own stand for them.
  '/business/circle/purchase/goods/copy': ({ goodsId }, { company }) => {
    const goods = company.goods.find(({ id }) => id === goodsId);
    if (!goods) return refuse('商品不存在');
    return reply({ ...goodsRecord(company, goods), barcode: barcode(347_000_00 + goodsId), code: '' });
  },
  '/business/circle/purchase/goods/img/copy': () => reply(null),

  '/company/general/goods/child/goods/select': ({ condition, ...paging }, { company }) =>
    pageOf(
      company.goods.filter((goods) => goods.valid === 1 && isAmong(goods, condition)),
      paging,
      (goods) => childOf(company, goods),
    ),
  '/company/general/goods/list': ({ condition, ...paging }, { company }) =>
    page(
      generals(company).filter(({ name, barcode }) => matches(condition, name, barcode)),
      paging,
    ),
  '/company/general/goods/detail': (productId, { company }) =>
    reply(generals(company).find(({ id }) => id === productId)?.children ?? []),
  '/company/general/goods/del': ([productId], { company }) =>
    removeRow(generals(company), productId) ? reply(null) : refuse('总产品不存在'),
  '/company/general/goods/save': ({ name, childGoodsList }, { company }) => {
    if (generals(company).some((product) => product.name === name)) return refuse('总产品名称已存在');
    const chosen = new Set(childGoodsList.map(({ goodsId }) => goodsId));
    const children = company.goods
      .filter(({ id }) => chosen.has(id))
      .map((goods) => ({ ...childOf(company, goods), id: goods.id, name: goods.name }));
    const id = Math.max(50_000, ...generals(company).map((product) => product.id)) + 1;
    const { unit, packNorms, arrivePrice, price, goodsPriceList } = children[0] ?? {};
    generals(company).unshift({
      id,
      name,
      unit,
      packNorms,
      arrivePrice,
      price,
      goodsPriceList,
      children,
      code: `ZCP${id}`,
      barcode: '',
    });
    return reply(null);
  },

  '/common/company/goods/bjd/list1': ({ keyword, customerLevelId, ...paging }, { company }) =>
    pageOf(
      company.goods.filter((goods) => goods.valid === 1 && isAmong(goods, keyword)),
      paging,
      (goods) => {
        const child = childOf(company, goods);
        const priceList = priceListOf(company, goods.id);
        const priceOf = (type: number) =>
          priceList.find(({ priceTypeId, unit }) => priceTypeId === type && unit === goods.unit)?.price;
        return {
          ...child,
          id: undefined,
          goodsName: goods.name,
          priceList,
          price: priceOf(Number(customerLevelId)) ?? child.price,
          retailPrice: priceOf(2),
        };
      },
    ),
});
