import { goodsRow } from '../../books';
import { lineOf, tablesOf } from '../../books/goodsRows';
import type { Context } from '../../handlers';
import type { Company } from '../../installation';
import { sampleCompany } from '../../sample';
import { categoryTables } from '../offline_store/offlineTables';
import { goodsListHandlers } from './goodsLists';
import { goodsRecord, storeGoods } from './goodsRecords';

const price = (priceTypeId: number, unit: string, amount: number) => ({
  goodsId: 0,
  priceTypeId,
  priceTypeName: '',
  unit,
  price: amount,
});

const begun = () =>
  ({ ...sampleCompany(), table: <Row>(_: string, first: () => Row[]) => first() }) as Company;

test('new goods are bought at their cost, and sold by the box at the price of a box', () => {
  const company = begun();
  const id = storeGoods(company, {
    name: '散装红枣',
    unit: '公斤',
    arrivePrice: '11.5',
    companyGoodsUnitsList: [
      { unitName: '公斤', value: 1 },
      { unitName: '箱', value: '10' },
      { unitName: '袋', value: '5' },
      { unitName: '斤', value: '0.5' },
    ],
    goodsPriceVoList: [price(1, '公斤', 18.35), price(1, '箱', 180), price(3, '箱', 0), price(3, '袋', 57)],
  });
  const goods = company.goods.find((one) => one.id === id);
  if (!goods) throw new Error('not stored');
  const units = goodsRow(company, goods, 'sale').gus?.map(({ unitName }) => unitName);
  expect(units).toEqual(['公斤', '斤', '袋', '箱']);
  const prices = (purpose: 'sale' | 'purchase') =>
    goodsRow(company, goods, purpose).gus?.map(({ unitPrice }) => unitPrice);
  expect([prices('sale'), prices('purchase')]).toEqual([
    [18.35, 9.18, 91.75, 180],
    [11.5, 5.75, 57, 115],
  ]);
  const [worker] = company.users;
  const { company_goods: synchronised } = worker ? categoryTables(company, 3, worker) : {};
  expect(synchronised).toContainEqual(expect.objectContaining({ id, arrivePrice: 11.5 }));
  const asked = { supplierId: 2, keyword: goods.name, page: 1, pageSize: 9 };
  const offered = goodsListHandlers['/common/company/goods/list1']?.answer(asked, { company } as Context);
  expect(offered).toMatchObject({ item: { list: [{ goodsId: id }] } });
});

test('changed goods take no unit from others on a device, which keeps one for each id', () => {
  const company = begun();
  const [goods] = company.goods;
  const [worker] = company.users;
  if (!goods || !worker) throw new Error('nobody there');
  storeGoods(company, goodsRecord(company, goods));
  const { company_goods_units: units = [] } = categoryTables(company, 3, worker);
  expect(new Set(units.map((unit) => 'id' in unit && unit.id)).size).toBe(units.length);
});

test('who has a price of his own for a bag has it for a box too, also once the goods were changed', () => {
  const company = begun();
  const [own] = company.customerPrices;
  const goods = company.goods.find(({ id }) => id === own?.goodsId);
  if (!own || !goods) throw new Error('not there');
  storeGoods(company, goodsRecord(company, goods));
  const { gus } = lineOf(tablesOf(company, [goods], own.customerId), goods, 'sale');
  expect(gus?.map(({ unitPrice }) => unitPrice)).toEqual([own.price, 30 * own.price]);
});

test('new goods begin without a past, though others were deleted', () => {
  const company = begun();
  const gone = storeGoods(company, { name: '散装红枣' });
  company.goods.splice(0, 1);
  expect(storeGoods(company, { name: '散装核桃' })).toBeGreaterThan(gone);
});
