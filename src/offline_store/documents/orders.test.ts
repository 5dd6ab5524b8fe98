import { storage } from '@/core/storage';
import { type NewSalesOrder, newOrderBody, newOrderTotals } from '@/documents/rules';
import { bottles, plainCompany, sampleOrder } from '@/documents/testing';
import { getKhHdList } from '../catalogue/customerPromotions';
import { getCpList2 } from '../catalogue/salesGoods';
import { sampleDevice } from '../sampleDevice';
import { store } from '../store';
import { ywdUpload } from '../uploads/uploadDocuments';
import { getcgdDetail } from './documentDetails';
import { changesOf, mayChange, readDocuments } from './documentStore';
import { saveCgd, saveXsd } from './orders';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
let mockConnected = true;
jest.mock('expo-network', () => ({ getNetworkStateAsync: async () => ({ isConnected: mockConnected }) }));

const water = {
  goodsId: 1,
  goodsName: '水',
  basicUnit: '箱',
  number: 2,
  basicNumber: 48,
  price: 1.5,
  gift: 0,
};
const order = {
  merchantId: 8,
  companyWorkerId: 7,
  settlement: 2,
  saleStyle: 1,
  totalAmount: 72,
  totalNumber: 2,
  subCost: 0,
  note: '下午送',
  itemVoList: [
    { ...water, promotionType: 1, thresholdId: 4, sgpbs: [{}] },
    { ...water, produceDate: '2026-01-02' },
  ],
  businessAccountList: [{ accountId: 1, accountName: '现金', money: '50.50' }],
} as unknown as NewSalesOrder;

/** The service answers each upload as the test says; `sent` are the bodies that reached it. */
const sent: NewSalesOrder[] = [];
function service(...answers: (object | 'lost')[]) {
  sent.length = 0;
  global.fetch = jest.fn(async (_, init) => {
    sent.push(JSON.parse(String(init?.body)));
    const answer = answers.shift() ?? { code: 0 };
    if (answer === 'lost') throw new TypeError('Network request failed');
    return new Response(JSON.stringify(answer));
  });
}
const left = async () =>
  (await store.all<{ note: string }>('select note from business order by id')).map(({ note }) => note);
const save = async (note: string, id?: number) => (await saveXsd({ ...order, id, note })).item ?? 0;

beforeEach(() =>
  sampleDevice({ customer: [{ id: 8, name: '阿娟便利店' }], company_worker: [{ id: 7, name: '李晓峰' }] }),
);

test('an order comes back as it was saved; saved again it keeps its place and has the new lines only', async () => {
  const id = await save('一');
  const [first] = await readDocuments([id]);
  expect(first).toMatchObject({
    header: { type: 3, merchantName: '阿娟便利店', createdBy: 7, note: '一', totalAmount: 72 },
    lines: [
      { goodsId: 1, promotionType: '1', basicNumber: 48, produceDate: null },
      { goodsId: 1, produceDate: '2026-01-02' },
    ],
    accounts: [{ money: 50.5, workerName: '李晓峰', approved: 0 }],
  });
  // The picker copies a stored line, its id included.
  const [line] = first?.lines ?? [];
  const changed = { ...order, id, note: null, itemVoList: [line, line, line], businessAccountList: [] };
  await saveXsd(changed as unknown as NewSalesOrder);
  const [second] = await readDocuments([id]);
  expect(second?.lines).toHaveLength(3);
  expect(second).toMatchObject({ header: { id, note: null, createdBy: 7, updatedBy: 7 }, accounts: [] });
});

test('an order belongs to the department of its salesman, or to the one that was chosen', async () => {
  await store.exec(
    'insert into company_worker (id, companyId, salePartmentId) values (3, 1, null), (4, 1, 6)',
  );
  const { item: id = 0 } = await saveXsd({ ...order, companyWorkerId: 4, departId: 5 });
  const departId = async () => (await readDocuments([id]))[0]?.header.departId;
  expect(await departId()).toBe(6);
  await saveXsd({ ...order, id, companyWorkerId: 3 });
  expect(await departId()).toBeNull();
  await saveXsd({ ...order, id, companyWorkerId: 3, departId: 5 });
  expect(await departId()).toBe(5);
});

test('a save that fails half-way leaves the order as it was', async () => {
  const id = await save('一');
  jest.spyOn(console, 'warn').mockImplementationOnce(() => undefined);
  await store.exec(
    "create trigger full before insert on business_account begin select raise(abort, 'disk full'); end",
  );
  expect(await saveXsd({ ...order, id, note: '二' })).toEqual({
    code: 1,
    msg: expect.stringContaining('disk full'),
  });
  await store.exec('drop trigger full');
  const [stored] = await readDocuments([id]);
  expect([stored?.header.note, stored?.lines.length, stored?.accounts.length]).toEqual(['一', 2, 1]);
});

test('a synchronised document never takes the place of one that waits here', async () => {
  const id = await save('一');
  expect(id).toBeGreaterThan(1e12);
});

test('of three orders the refused one stays, and only it is sent again', async () => {
  for (const note of ['一', '二', '三']) await save(note);
  service({ code: 0 }, { code: 1, msg: '库存不足' });
  expect(await ywdUpload()).toEqual({
    code: 1,
    msg: '总共:3条，上传成功：2条，未成功上传的请点击单独上传！',
  });
  expect(await left()).toEqual(['二']);
  service();
  expect(await ywdUpload()).toEqual({ code: 0, msg: '上传成功！' });
  expect(sent.map(({ note }) => note)).toEqual(['二']);
  expect(await left()).toEqual([]);
});

test('an order that waits for its turn can’t be changed, one that had it can', async () => {
  const [first = 0, , third = 0] = [await save('一'), await save('二'), await save('三')];
  service({ code: 1, msg: '库存不足' });
  const answer = global.fetch;
  const whileSecond: unknown[] = [];
  global.fetch = jest.fn(async (...call) => {
    if (sent.length === 1) whileSecond.push(await mayChange(first), await mayChange(third));
    return answer(...call);
  });
  await ywdUpload();
  expect(whileSecond).toMatchObject([{ code: 0 }, { code: 1, msg: '正在上传，请稍候！' }]);
});

test('an order with unsaved changes is sent without them only at the wish of the user, and takes them along', async () => {
  const [first, second] = [await save('一'), await save('二')];
  await save('三');
  for (const id of [first, second]) await storage.set(changesOf.sale(id), '{}');
  service();
  expect(await ywdUpload()).toMatchObject({ msg: expect.stringContaining('上传成功：1条') });
  expect(await ywdUpload(first)).toMatchObject({ code: 11, msg: expect.stringContaining('未保存的修改') });
  expect(await ywdUpload(first, true)).toMatchObject({ code: 0 });
  expect([await storage.get(changesOf.sale(first)), await storage.get(changesOf.sale(second))]).toEqual([
    null,
    '{}',
  ]);
});

test('without a network nothing is sent, and no order is marked as refused', async () => {
  for (const note of ['一', '二']) await save(note);
  service();
  mockConnected = false;
  expect(await ywdUpload()).toMatchObject({ msg: '无法连接服务器，请检查网络' });
  mockConnected = true;
  expect(sent).toEqual([]);
  expect(await store.all('select id from upload_log')).toEqual([]);
});

test('orders that meet an expired sign-in go on after it, each once', async () => {
  for (const note of ['一', '二', '三']) await save(note);
  service({ code: 0 }, { code: 2, msg: '请先登录' });
  expect(await ywdUpload()).toEqual({ code: 2, msg: '请先登录' });
  expect(await ywdUpload()).toEqual({ code: 0, msg: '上传成功！' });
  expect(sent.map(({ note }) => note)).toEqual(['一', '二', '二', '三']);
});

test('an order whose answer was lost is sent again only after the user was asked, and not changed before', async () => {
  const id = await save('一');
  await save('二');
  expect(await mayChange(id)).toMatchObject({ code: 0 });
  service('lost');
  expect(await ywdUpload()).toMatchObject({ code: 10 });
  expect(sent).toHaveLength(1);
  service();
  expect(await ywdUpload()).toMatchObject({ code: 1, msg: expect.stringContaining('上传成功：1条') });
  expect(sent.map(({ note }) => note)).toEqual(['二']);
  expect(await ywdUpload(id)).toMatchObject({ code: 11 });
  expect(await mayChange(id)).toMatchObject({ code: 1 });
  expect(await saveXsd({ ...order, id })).toMatchObject({ code: 1 });
  // A service that wants a sign-in first has not looked whether it has the order.
  service({ code: 2 });
  expect(await ywdUpload(id, true)).toMatchObject({ code: 2 });
  expect(await mayChange(id)).toMatchObject({ code: 1 });
  service();
  expect(await ywdUpload(id)).toMatchObject({ code: 11 });
  expect(await ywdUpload(id, true)).toEqual({ code: 0, msg: '上传成功！' });
  expect(sent.map(({ note }) => note)).toEqual(['一']);
});

test('two presses at once send an order once', async () => {
  const id = await save('一');
  service();
  await Promise.all([ywdUpload(id), ywdUpload(id), ywdUpload()]);
  expect(sent).toHaveLength(1);
  expect(await ywdUpload(id)).toEqual({ code: 0, msg: '业务单已上传！' });
});

test('an order whose promotion gives a present is stored as the goods list and the promotion made it', async () => {
  await store.exec(`
    insert into company_goods (id, companyId, name, unit, code) values (1, 1, '水', '瓶', 'A1'), (2, 1, '杯子', '个', 'B2'),
      (3, 1, '伞', '把', 'C3');
    insert into company_goods_units (companyId, companyGoodsId, unitName, value) values (1, 1, '箱', 12);
    insert into price_type (id, companyId) values (1, 1);
    insert into goods_price (companyId, goodsId, priceTypeId, unit, price) values (1, 1, 1, '瓶', 2);
    insert into promotion (id, companyId, type, status, name) values (5, 1, 2, 1, '满20送杯子');
    insert into promotion_threshold (id, companyId, promotionId, minValue, maxValue) values (1, 1, 5, 20, 1000);
    insert into promotion_range_goods (companyId, promotionId, rangeId, goodsId) values (1, 5, 1, 1);
    insert into promotion_gift (companyId, promotionId, thresholdId, goodsId, unit, number)
      values (1, 5, 1, 2, '个', 1), (1, 5, 1, 1, '箱', 1), (1, 5, 1, 3, '件', 2)`);
  const [offered] = (await getCpList2({ customerId: 8, page: 1, pageSize: 10 })).item?.list ?? [];
  const sold = { ...offered, ...bottles(24, 2), goodsId: 1, promotionId: 5, promotionType: 2 };
  const promotions = (await getKhHdList({ customerId: 8 })).item ?? [];
  const document = newOrderTotals.total(sampleOrder({ sales: [sold], promotions }));
  const lookups = { workers: [], warehouses: [], departments: [], cashAccounts: [] };
  const { code, msg, item = 0 } = await saveXsd(newOrderBody(document, lookups, plainCompany));
  expect([code, msg]).toEqual([0, undefined]);
  const [stored] = await readDocuments([item]);
  expect(stored?.lines).toMatchObject([
    { goodsId: 1 },
    { goodsId: 2, code: 'B2', gift: 1, price: 0 },
    { goodsId: 1, basicUnit: '瓶', number: 12, basicNumber: 12 },
    // Its goods have no such unit any more.
    { goodsId: 3, basicUnit: '件', number: 2, basicNumber: 2 },
  ]);
});

test('a line with a field that the database does not know is refused, and nothing is written', async () => {
  jest.spyOn(console, 'warn').mockImplementationOnce(() => undefined);
  const foreign = { ...order, itemVoList: [{ ...water, colour: '红' }] } as unknown as NewSalesOrder;
  expect(await saveXsd(foreign)).toEqual({ code: 1, msg: expect.stringContaining('colour') });
  expect(await left()).toEqual([]);
});

test('a purchase order has a buyer, and travels without its sale units', async () => {
  const purchase = { ...order, exPersonId: 7, otherFees: 3, itemVoList: [{ ...water, cateName: '水' }] };
  expect(await saveCgd({ ...purchase, companyWorkerId: null })).toEqual({ code: 1, msg: '请选择采购员!' });
  const { item } = await saveCgd(purchase);
  expect((await getcgdDetail(item)).item).toMatchObject({ type: 1, fund: 0, totalDues: null });
  service();
  await ywdUpload(item);
  expect(sent).toMatchObject([{ status: 3, otherFees: 3, paidMoney: 50.5, note: '下午送' }]);
  expect(sent[0]?.itemVoList[0]).toMatchObject({ id: null, gift: null, price: 1.5, basicNumber: 48 });
  expect(sent[0]?.itemVoList[0]).not.toHaveProperty('number');
});

test('a prepaid order travels without its accounts; its invoice title only with an invoice', async () => {
  const prepaid = { ...order, settlement: 1, subCost: 0, reservedStr1: '某公司' };
  await saveXsd({ ...prepaid, invoice: 1 });
  await saveXsd({ ...prepaid, invoice: null } as unknown as NewSalesOrder);
  service();
  await ywdUpload();
  expect(sent).toMatchObject([
    { businessAccountList: null, subCost: 0, paidMoney: 50.5, reservedStr1: '某公司', status: 2 },
    { reservedStr1: null },
  ]);
});

test('only what this device entered is uploaded or changed', async () => {
  await store.exec('insert into business (id, companyId, type, status) values (5, 1, 3, 4)');
  service();
  expect(await ywdUpload()).toEqual({ code: 1, msg: '业务单未找到！' });
  expect(await ywdUpload(5)).toEqual({ code: 0, msg: '业务单未找到！' });
  expect(await saveXsd({ ...order, id: 5 })).toMatchObject({ code: 1 });
  expect(sent).toEqual([]);
});
