import type { BodyOf } from '@/core/api';
import { offlineAnswers } from './answers';
import { sampleDevice } from './sampleDevice';
import { store } from './store';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

const water = {
  id: 1,
  name: '溪澄天然饮用水',
  pinyin: 'xicheng',
  pyjc: 'xctryys',
  barcode: '6901',
  unit: '瓶',
  categoryId: 2,
  valid: 1,
};

beforeEach(() =>
  sampleDevice({
    customer: [
      { id: 8, name: '阿娟便利店', customerLevelId: 3, customerTypeId: 5, valid: 1, del: null },
      { id: 9, name: '老周超市', customerLevelId: 4, customerTypeId: 5, valid: 1 },
    ],
    customer_account: [{ customerId: 8, money: 500, cost: 80 }],
    customer_worker: [
      { customerId: 8, workerId: 99, departId: 2, indx: 0 },
      { customerId: 8, workerId: 6, indx: 1 },
    ],
    company_worker: [{ id: 6, name: '李晓峰' }],
    company_goods: [
      water,
      { ...water, id: 2, name: '苏打水', pyjc: 'sds', barcode: '7702', categoryId: 3 },
      { ...water, id: 3, valid: 0 },
    ],
    company_goods_units: [{ companyGoodsId: 1, unitName: '箱', value: 12 }],
    category: [
      { id: 1, name: '水', lft: 1, rgt: 4 },
      { id: 2, name: '饮用水', lft: 2, rgt: 3, pid: 1 },
      { id: 3, name: '苏打', lft: 5, rgt: 6 },
    ],
    price_type: [{ id: 1 }, { id: 2 }],
    goods_price: [
      { goodsId: 1, priceTypeId: 1, unit: '瓶', price: 2.5 },
      { goodsId: 1, priceTypeId: 2, unit: '瓶', price: 9 },
    ],
    worker_previous_price: [{ customerId: 8, goodsId: 1, type: 0, unit: '箱', price: 60 }],
    promotion: [{ id: 5, name: '满20减3', status: 1, type: 1 }],
    promotion_customer_level: [{ promotionId: 5, customerLevelId: 3 }],
    promotion_threshold: [
      { id: 1, promotionId: 5, minValue: 20, maxValue: 100, promotionValue: 3 },
      { id: 2, promotionId: 5, minValue: 100, maxValue: 900, promotionValue: 20 },
    ],
    promotion_range_goods: [{ promotionId: 5, goodsId: 1, rangeId: 1 }],
    business: [
      { type: 5, status: 2, merchantId: 8, fund: 100, fees: 20 },
      { type: 4, financialStatus: 2, merchantId: 8, totalAmount: 300, fund: 50, fees: 30 },
      { type: 3, status: 2, merchantId: 8, fund: 40 },
    ],
  }),
);

const goodsFor = async (customerId: number, more: Partial<BodyOf<'/common/company/goods/list2'>> = {}) => {
  const body = { customerId, keyword: null, page: 1, pageSize: 50, paging: 1, ...more } as const;
  const reply = await offlineAnswers['/common/company/goods/list2']?.(body);
  return Array.isArray(reply?.item) ? [] : (reply?.item?.list ?? []);
};

test('a customer sees his own price in every unit and his promotion before the goods', async () => {
  const [promoted, plain, soda] = await goodsFor(8);
  expect(promoted).toMatchObject({ goodsId: 1, promotionId: 5, promotionType: 1, price: null });
  expect(plain).toMatchObject({
    goodsId: 1,
    price: 5,
    gus: [{ unitPrice: 5 }, { unitName: '箱', unitPrice: 60 }],
  });
  expect(soda).toMatchObject({ goodsId: 2, price: 0 });
  expect(await goodsFor(9)).toMatchObject([{ price: 2.5, gus: [{}, { unitPrice: 30 }] }, { goodsId: 2 }]);
});

test.each([
  [{ keyword: 'XCTR' }, [1]],
  [{ keyword: '7702' }, [2]],
  [{ goodsTypeId: 1 }, [1]],
  [{ page: 2, pageSize: 1 }, [2]],
])('goods for %p', async (question, ids) => {
  expect((await goodsFor(9, question)).map(({ goodsId }) => goodsId)).toEqual(ids);
});

test('a customer comes with a salesman who is still there, his promotions and what is left of his balances', async () => {
  const terms = await offlineAnswers['/common/customer/get/one']?.({ id: 8 });
  expect(terms?.item?.customer).toMatchObject({ workerId: 6, worker: '李晓峰' });
  expect(terms?.item?.customerAccount).toMatchObject({ leftMoney: 180, leftCost: 30 });
  const promotions = async (customerId: number) =>
    (await offlineAnswers['/customer/promotion/list']?.({ customerId }))?.item;
  expect(await promotions(8)).toMatchObject([
    { id: 5, ranges: [{ id: 2 }, { id: 1 }], goodsList: [{ goodsName: water.name }] },
  ]);
  expect(await promotions(9)).toEqual([]);
});

test('without any workers a customer has the salesman whom he names, and the user stands for himself', async () => {
  await store.exec('delete from company_worker; update customer_worker set workerId = 7 where workerId = 6');
  const salesman = async () => {
    const terms = await offlineAnswers['/common/customer/get/one']?.({ id: 8 });
    return terms?.item?.customer;
  };
  expect(await salesman()).toMatchObject({ workerId: 99, worker: '客户的业务员', departId: 2 });
  await store.exec('delete from customer_worker where workerId = 99');
  expect(await salesman()).toMatchObject({ workerId: null });
});
