import { sampleDevice } from '../sampleDevice';
import { getCpList1, getCpList1t } from './purchaseGoods';
import { getCpList3i } from './stockGoods';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

const goods = (id: number, fields: object = {}) => ({
  id,
  name: `商品${id}`,
  pyjc: `sp${id}`,
  barcode: `69${id}77`,
  unit: '瓶',
  arrivePrice: id,
  valid: 1,
  ...fields,
});

beforeEach(() =>
  sampleDevice({
    company_goods: [
      goods(1, { productionTimeEnable: 1 }),
      goods(2, { productionTimeEnable: 1 }),
      goods(3),
      goods(4, { valid: 0 }),
    ],
    company_goods_units: [
      { companyGoodsId: 1, unitName: '箱', value: 24 },
      { companyGoodsId: 1, unitName: '提', value: 6 },
      { companyGoodsId: 1, unitName: '托', value: null },
    ],
    goods_supplier: [
      { goodsId: 1, supplierId: 9 },
      { goodsId: 2, supplierId: 5 },
    ],
    purchase_scope: [{ workerId: 7, goodsId: 2 }],
    goods_total: [{ parentId: 1, childId: 2 }],
    company_orient_payment: [
      { id: 1, supplierId: 5, type: 1, status: 2, remainMoney: 80 },
      { id: 2, supplierId: 5, type: 2, status: 2, remainMoney: 0 },
      { id: 3, supplierId: 5, type: 1, status: 1, remainMoney: 80 },
    ],
    company_orient_payment_goods: [
      { companyOrientPayment: 1, goodsId: 1, remainNumber: 0 },
      { companyOrientPayment: 2, goodsId: 1, remainNumber: 12 },
      { companyOrientPayment: 2, goodsId: 2, remainNumber: 0 },
      { companyOrientPayment: 3, goodsId: 2, remainNumber: 5 },
    ],
  }),
);

const rowsOf = (reply: Awaited<ReturnType<typeof getCpList1>>) =>
  reply.item?.list.map(({ goodsId, orientId }) => (orientId ? `${goodsId} of ${orientId}` : goodsId));

test('a supplier shows what he was paid for in advance before the goods that have a supplier', async () => {
  const reply = await getCpList1({ supplierId: 5, paging: 1, page: 1, pageSize: 100 });
  expect(rowsOf(reply)).toEqual(['1 of 1', '1 of 2', 1, 2]);
  expect(reply.item).toMatchObject({ total: 2, pages: 1, nextPage: 0 });
  const gus = [{ unitName: '瓶', value: 1 }, { unitName: '提' }, { unitName: '箱' }];
  expect(reply.item?.list[1]).toMatchObject({ orientType: 2, remainNumber: 12, price: 1, gus });
  expect(reply.item?.list[2]).toMatchObject({ gus, purchaseScope: 0 });
  expect(reply.item?.list[3]).toMatchObject({ purchaseScope: 1 });
});

test.each([
  [getCpList1, { keyword: 'sp', supplierId: 5, paging: 1 }, ['1 of 1', '1 of 2', 1, 2, 3]],
  [getCpList1, { keyword: 'p3' }, []],
  [getCpList1, { keyword: '377' }, [3]],
  [getCpList1, { page: 2, pageSize: 2 }, [3]],
  [getCpList1t, { supplierId: 5, paging: 1 }, [1, 2, 3, 4]],
  [getCpList1t, { goodsValid: 0 }, [4]],
  [getCpList1t, { goodsIdList: [2, 4] }, [2, 4]],
  [getCpList3i, { excludeType: 1 }, [2]],
  [getCpList3i, { excludeType: 2 }, [1]],
])('%p with %p', async (list, query, expected) => {
  expect(rowsOf(await list(query))).toEqual(expected);
});

test('pages tell what follows them', async () => {
  const { list: _, ...first } = (await getCpList1t({ pageSize: 1 })).item ?? {};
  expect(first).toEqual({ total: 4, pages: 4, nextPage: 2, pageNum: 1, pageSize: 1 });
  expect((await getCpList1t({ pageSize: 1, page: 3 })).item?.nextPage).toBe(0);
  expect(await getCpList3i({ excludeType: 3 })).toEqual({ code: 1, msg: '请选择不看总产品还是不看子产品！' });
});
