import { lxkd_loginStorgeName } from '@/core/constants';
import { storage } from '@/core/storage';
import { getCpjgListByKh } from '../people/customers';
import { getGhsInfo } from '../people/suppliers';
import { promptFor } from '../readiness/getOfflineInfoNoNet';
import { ListGroupingByKey } from '../rules/grouping';
import { sampleDevice } from '../sampleDevice';
import { store } from '../store';
import { whileSending } from '../uploads/uploadLog';
import { getUploadLogStatus } from '../uploads/uploadState';
import { getCkList, getGhsList, getKhList, getYwyList } from './choices';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

beforeEach(() =>
  sampleDevice({
    company_worker: [
      { id: 7, name: '李晓峰', pyjc: 'lxf', jobTitleId: 2, salePartmentId: 1 },
      { id: 8, name: '王建军', pyjc: 'wjj', jobTitleId: 3 },
    ],
    job_title: [
      { id: 2, type: 0 },
      { id: 3, type: 3 },
    ],
    sale_partment: [{ id: 1, name: '一部' }],
    warehouse: [{ id: 1, name: '主仓', chargerId: 8 }],
    customer: Array.from({ length: 60 }, (_, index) => ({ id: index + 1, name: `店${index}`, valid: 1 })),
    customer_worker: [{ customerId: 2, workerId: 7 }],
    supplier: [
      { id: 1, name: '甲', valid: 1, del: 0 },
      { id: 2, name: '乙', valid: 1 },
    ],
    supplier_account: [{ supplierId: 1, money: 100, cost: 0.3 }],
    business: [
      { type: 6, status: 2, merchantId: 1, fund: 20 },
      { type: 2, financialStatus: 3, merchantId: 1, totalAmount: 50, fund: 10, fees: 0.1 },
      { type: 2, financialStatus: 1, merchantId: 1, totalAmount: 50 },
    ],
  }),
);

test('lists to choose from', async () => {
  expect((await getYwyList({ jobTitleType: 0 })).item).toMatchObject([{ id: 7, salePartmentName: '一部' }]);
  expect((await getYwyList({ keyword: 'JJ' })).item).toMatchObject([{ id: 8, salePartmentId: null }]);
  expect((await getCkList()).item).toMatchObject([{ name: '主仓', chargerName: '王建军' }]);
  expect((await getKhList()).item).toHaveLength(50);
  expect((await getKhList({ customerId: 2 })).item).toMatchObject([{ id: 2, workerId: 7 }]);
  expect((await getGhsList()).item).toMatchObject([{ id: 1 }]);
  await storage.remove(lxkd_loginStorgeName);
  expect(await getCkList()).toEqual({ code: 1, msg: '账号已退出，请重新登录！' });
});

test("a supplier's balances less what synchronised documents will take", async () => {
  expect((await getGhsInfo(1)).item).toMatchObject({
    supplier: { name: '甲' },
    supplierAccount: [{ leftMoney: 40.1, leftCost: 0.2 }],
  });
});

test("a box price reaches the bottle as a bottle's price", async () => {
  await store.exec(`
    insert into company_goods (id, companyId, unit) values (1, 1, '瓶'), (2, 1, '瓶');
    insert into company_goods_units (companyId, companyGoodsId, unitName, value) values (1, 1, '箱', 12);
    insert into worker_previous_price (companyId, customerId, goodsId, type, unit, price) values (1, 5, 1, 0, '箱', 60)`);
  expect((await getCpjgListByKh({ customerId: 5, goodsIdList: [] })).item).toEqual({ 1: 5 });
});

test('the upload state of a record is that of its own entries', async () => {
  await store.exec(`
    insert into upload_log (type, businessId, companyId, result, msg, updatedTime) values
      (1, 5, 1, 0, '一', '2026-01-01 08:00:00'), (1, 5, 1, 0, '二', '2026-01-01 09:00:00'),
      (1, 6, 1, 1, '', '2026-01-01 08:00:00'), (1, 6, 1, 0, '三', '2026-01-01 09:00:00'),
      (4, 7, 1, 1, '', ''), (1, 7, 2, 1, '', '')`);
  expect((await getUploadLogStatus([5, 6, 7], 1, 1)).item).toEqual({
    5: { code: 2, msg: '二' },
    6: { code: 1, msg: '' },
    7: { code: 0, msg: '' },
  });
  const onItsWay = await whileSending(1, [5], () => getUploadLogStatus([5], 1, 1));
  expect(onItsWay.item).toEqual({ 5: { code: 0, msg: '' } });
});

test('items by one key or by several', () => {
  const list = [{ a: 7, b: 12 }, { a: 0, b: 12 }, { a: 0 }];
  expect(ListGroupingByKey(list, 'a')).toEqual({ 7: [list[0]] });
  expect(ListGroupingByKey(list, ['a', 'b'])).toEqual({
    '7_12': [list[0]],
    12: [list[1]],
  });
});

test('a lost network: what a user is asked depends on what this device holds', async () => {
  const ready = { code: 0, isLogin: 1, hasData: 1, status: 1, skip: null } as const;
  const { code, actions } = await promptFor(ready);
  expect(code).toBe(2);
  actions?.[0]?.onPress?.();
  expect(await promptFor(ready)).toEqual({ code: 0 });
  expect((await promptFor({ ...ready, hasData: 0 })).code).toBe(3);
  expect((await promptFor(ready)).code).toBe(2);
  expect(await promptFor({ ...ready, status: 0 })).toEqual({ code: 0 });
  expect((await promptFor({ ...ready, status: 0, isLogin: 0 })).code).toBe(1);
});
