import { goodsRow } from '../../books';
import type { Company } from '../../installation';
import { sampleCompany } from '../../sample';
import { categoryTables } from '../offline_store/offlineTables';
import { storeGoods } from './goodsRecords';

const price = (priceTypeId: number, unit: string, amount: number) => ({
  goodsId: 0,
  priceTypeId,
  priceTypeName: '',
  unit,
  price: amount,
});

test('new goods are bought at their cost, and sold by the box at the price of a box', () => {
  const company = { ...sampleCompany(), table: <Row>(_: string, first: () => Row[]) => first() } as Company;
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
});
