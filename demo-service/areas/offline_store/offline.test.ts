import { lxkd_loginStorgeName } from '@/core/constants';
import { storage } from '@/core/storage';
import type { GoodsLine } from '@/documents/rules';
import {
  getCpList2,
  getCpList2t,
  getKhbfDatalist,
  getKhbfDetail,
  getKhHdList,
  getKhzhInfo,
  getPdrwList,
  getXsdList,
  saveCgd,
  saveCgthd,
  saveXsd,
  saveXsthd,
  syncCategory,
  ywdUpload,
} from '@/offline_store';
import type { Context } from '../../handlers';
import { installationOf } from '../../installation';
import { areas } from '..';
import { visitsOf } from '../field_work/visitRecords';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

jest.mock('expo-network', () => ({ getNetworkStateAsync: async () => ({ isConnected: true }) }));

const { company } = installationOf('offline');
const user = company.users.find(({ workerId }) => workerId === 2);

function ask(path: string, body: unknown) {
  const reply = areas[path]?.answer(body, { company, user, signIn: () => undefined } as Context);
  return JSON.parse(JSON.stringify(reply));
}

beforeAll(() => {
  global.fetch = jest.fn(async (url, init) => {
    const path = String(url).replace(/^.*?\/api/, '');
    return new Response(JSON.stringify(ask(path, JSON.parse(String(init?.body)))));
  });
});

const query = { customerId: 3, page: 1, pageSize: 8, keyword: null, paging: 1 } as const;
const priced = (list: GoodsLine[] = []) => {
  const { gus, price } = list.find(({ goodsId }) => goodsId === 8) ?? {};
  return [price, ...(gus ?? []).map(({ unitName, unitPrice }) => [unitName, unitPrice])];
};
const pricedThere = () => priced(ask('/common/company/goods/list2', { ...query, pageSize: 30 }).item.list);

test('a synchronised device answers as the service does', async () => {
  const record = { companyId: 1, workerId: 2, roleId: 2 };
  await storage.set(lxkd_loginStorgeName, JSON.stringify(record));
  for (let type = 0; type <= 10; type++) {
    const total = jest.fn();
    expect([type, await syncCategory(type, total)]).toEqual([type, { code: 0 }]);
    expect(total).toHaveBeenCalled();
  }
  const there = pricedThere();
  expect(there.length).toBeGreaterThan(2);
  expect(priced((await getCpList2(query)).item?.list)).toEqual(there);
  expect((await getKhHdList({ customerId: 3 })).item?.map(({ name }) => name).sort()).toEqual(
    ask('/customer/promotion/list', { customerId: 3 })
      .item.map(({ name }: { name: string }) => name)
      .sort(),
  );
  const terms = ask('/common/customer/get/one', { id: 3 }).item.customerAccount;
  expect((await getKhzhInfo(3)).item?.customerAccount).toMatchObject({
    leftMoney: terms.leftMoney,
    leftCost: terms.leftCost,
    orderCostRadio: terms.orderCostRadio,
  });
  expect((await getPdrwList({})).item).toMatchObject({ total: 2 });
  const [visit] = visitsOf(company);
  expect((await getKhbfDetail(visit)).item?.lastVisit).toBeTruthy();
}, 30_000);

test('what was entered without a network stands in the books after its upload', async () => {
  const [goods] = (await getCpList2t({ customerId: 3, goodsIdList: [8] })).item?.list ?? [];
  const { gus = [], price: _, ...known } = goods ?? { goodsId: 0, goodsName: '' };
  const unit = gus[0]?.unitName;
  const line = { ...known, basicUnit: unit, number: 10, basicNumber: 10, price: 2, reservedNumber5: 2 };
  const header = {
    companyWorkerId: 2,
    warehouseId: 1,
    saleStyle: 1,
    settlement: 2,
    totalAmount: 20,
    note: '离线',
  };
  const saved = [
    await saveXsd({ ...header, merchantId: 3, status: 2, itemVoList: [line] }),
    await saveXsthd({ ...header, merchantId: 3, saleBusinessItemVoList: [line] }),
    await saveCgd({ ...header, merchantId: 2, status: 3, itemVoList: [line] }),
    await saveCgthd({ ...header, merchantId: 2, businessItemList: [line] }),
  ];
  expect(saved.map(({ msg }) => msg)).toEqual([undefined, undefined, undefined, undefined]);
  expect(await ywdUpload()).toEqual({ code: 0, msg: '上传成功！' });
  const entered = company.documents.filter(({ note, orderId }) => note === '离线' && !orderId);
  expect(entered.map(({ kind }) => kind)).toEqual([
    'salesOrder',
    'salesReturn',
    'purchaseOrder',
    'purchaseReturn',
  ]);
  for (const { lines, totalAmount } of entered) {
    expect([totalAmount, lines]).toMatchObject([20, [{ goodsId: 8, basicNumber: 10, price: 2 }]]);
  }
  expect((await getXsdList({})).item?.total).toBe(0);
});

test('what the office changed and deleted is so on the device after the next synchronisation', async () => {
  const goods = ask('/company/goods/detail', 8).item;
  for (const price of goods.goodsPriceVoList) price.price *= 2;
  ask('/company/goods/save', goods);
  company.customers.pop();
  for (const type of [1, 3, 9]) expect(await syncCategory(type)).toEqual({ code: 0 });
  expect(priced((await getCpList2(query)).item?.list)).toEqual(pricedThere());
  expect((await getKhbfDatalist({})).total).toBe(company.customers.length);
});
