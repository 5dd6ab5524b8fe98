/*
 * Runs the offline visits from the first press to the upload against a sample device, with `fetch`
 * replaced. Before each test the sample rows are loaded anew and the list of sent bodies is
 * emptied. The tests then call the same functions as the screens, and change `visiting` directly
 * where time has to have passed. The fake service refuses the second request of a test, so the
 * order of sending decides which visit fails.
 */
import { formatDate } from '@/core/dates';
import { sampleDevice } from '../sampleDevice';
import { store } from '../store';
import { bfUpload } from '../uploads/uploadVisits';
import { getKhbfDatalist, getKhbfDetail, getLastNoteAndCommentText } from './visitCustomers';
import { endVisit, getKhbfVisiting, startVisit } from './visiting';
import { delVisitPic, getVisitPic, saveVisitPic } from './visitPictures';
import { delVisit, getVisitList } from './visitRecords';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('expo-network', () => ({ getNetworkStateAsync: async () => ({ isConnected: true }) }));

const today = formatDate(new Date(), 'yyyy-MM-dd');
const visit = { workerId: 7, customerId: 1, status: 1 };
/**
 * The parsed body of each request, in the order of sending; its length also tells the fake service
 * which request it is answering.
 */
const sent: { customerId: number; outTime: string; inTime: string }[][] = [];

beforeEach(async () => {
  // Emptied in place, because the constant is shared by the mock and the tests.
  sent.length = 0;
  global.fetch = jest.fn(async (_, init) => {
    sent.push(JSON.parse(String(init?.body)));
    return new Response(sent.length === 2 ? '{"code":1,"msg":"客户已停用"}' : '{"code":0}');
  });
  // Visit 4 is worker 7's, of today and with status 0, yet it doesn't count as open: its id is not
  // above `firstOwnId`, so it wasn't entered on this device.
  await sampleDevice({
    company_worker: [{ id: 7 }],
    customer: [
      { id: 1, name: '阿娟便利店', customerTypeId: 4 },
      { id: 2, name: '老周超市', contactor: '周' },
      { id: 3, name: '已删除', del: 1 },
    ],
    customer_account: [{ customerId: 1, money: -50 }],
    company_cus_type: [{ id: 4, type: 2, name: '终端' }],
    business: [
      { type: 3, merchantId: 1, status: 4, createdTime: '2026-01-02 08:00:00' },
      { type: 3, merchantId: 1, status: 2, createdTime: '2026-01-09 08:00:00' },
    ],
    visiting: [
      { ...visit, id: 1, visitDate: '2026-01-05', note: '一' },
      { ...visit, id: 2, visitDate: '2026-01-07', workerId: 8 },
      { ...visit, id: 3, visitDate: '2026-01-06', commentText: '好' },
      { ...visit, id: 4, visitDate: today, status: 0, customerId: 2 },
    ],
  });
});

test('a visit is opened once, and another only after its end', async () => {
  // Both calls start before either has finished. The transaction makes the second one find the
  // visit of the first, hence the same id below.
  const [first, second] = await Promise.all([startVisit({ customerId: 1 }), startVisit({ customerId: 1 })]);
  expect(first).toMatchObject({ code: 0, item: { status: 0, visitDate: today, lastVisit: '2026-01-06' } });
  expect(second.item?.id).toBe(first.item?.id);
  expect(await startVisit({ customerId: 2 })).toMatchObject({
    code: 1,
    msg: '正在拜访其他客户',
    item: { customerName: '阿娟便利店', lastVisit: '2026-01-06' },
  });
  expect((await getKhbfVisiting()).item).toMatchObject({ customerId: 1, lastVisit: '2026-01-05' });
  // 570 seconds are 9.5 minutes: the 9 expected below shows that minutes are cut off and not
  // rounded, and half a minute is left for a slow run.
  const came = formatDate(Date.now() - 570_000, 'yyyy-MM-dd hh:mm:ss');
  await store.run('update visiting set inTime = ? where id = ?', [came, first.item?.id ?? 0]);
  expect(await endVisit({ id: first.item?.id, note: '缺货' })).toMatchObject({
    item: { minutes: 9, status: 1 },
  });
  expect(await getKhbfVisiting()).toEqual({ code: 1, msg: '没有找到正在进行的拜访!' });
  expect(await startVisit({ customerId: 9 })).toEqual({ code: 1, msg: '没有找到客户！' });
});

test('what a salesman sees of his customers', async () => {
  // Customer 3 is marked as deleted, so the total is 2, although the page holds one row.
  expect(await getKhbfDatalist({ pageSize: 1 })).toMatchObject({
    total: 2,
    item: [{ customerId: 1, customerTypeName: '终端' }],
  });
  expect((await getKhbfDatalist({ keyword: '周' })).item).toHaveLength(1);
  // The business of 2026-01-02 with status 4 counts, not the later one with status 2. `lastVisit`
  // is the visit of worker 8, so here it isn't limited to the worker's own, as it is in
  // `startVisit`.
  expect((await getKhbfDetail({ customerId: 1 })).item).toMatchObject({
    lastBusiness: '2026-01-02 08:00:00',
    money: -50,
    lastVisit: '2026-01-07',
  });
  expect(await getKhbfDetail({ customerId: 9 })).toEqual({ code: 1, msg: '客户查询出错！' });
  await startVisit({ customerId: 1 });
  // The visit just opened is passed over, although its day is the latest.
  expect((await getLastNoteAndCommentText({ customerId: 1 })).item).toMatchObject({
    visitDate: '2026-01-07',
  });
});

test('visits of this device are listed and sent; the refused one and the open one stay', async () => {
  // Each visit has to end before the next can start, so the three run one after another.
  for (const customerId of [1, 2, 1]) await endVisit({ id: (await startVisit({ customerId })).item?.id });
  const { item: open } = await startVisit({ customerId: 2 });
  expect((await getVisitList({ criteria: '阿娟' })).total).toBe(2);
  // It was left open overnight.
  await store.run("update visiting set visitDate = '2026-01-08' where id = ?", [open?.id ?? 0]);
  // `openVisit` doesn't look at the day, so a visit of an earlier date is still found.
  expect((await getKhbfVisiting()).item?.id).toBe(open?.id);
  // Of the three ended visits the second is refused by the fake service; the open one isn't
  // counted among the three.
  expect(await bfUpload()).toMatchObject({
    msg: expect.stringMatching('总共:3条，上传成功：2条.*还有1个拜访没有结束'),
  });
  expect(sent[0]).toMatchObject([{ customerId: 1, gateImg: null, lhPics: [] }]);
  expect(new Date(sent[0]?.[0]?.outTime ?? '').getTime()).toBeGreaterThan(Date.now() - 60_000);
  // The two visits that were sent have left the list. The refused one keeps the service's message,
  // and the open one has not been tried.
  expect((await getVisitList({})).item).toMatchObject([
    { uploadStatus: 2, uploadMsg: '客户已停用', outTime: expect.any(String) },
    { id: open?.id, uploadStatus: 0, outTime: null },
  ]);
  // Asked for by its id, the visit is sent without a call of `endVisit` before; afterwards it
  // can't be ended here any more.
  expect(await bfUpload(open?.id)).toEqual({ code: 0, msg: '上传成功！' });
  expect(await endVisit({ id: open?.id })).toMatchObject({ code: 1 });
});

test('pictures belong to their visit and go with it', async () => {
  // Visit 1 comes from the sample and serves as the wrong owner below.
  const [id = 0, other = 0] = [(await startVisit({ customerId: 1 })).item?.id, 1];
  const picture = (await saveVisitPic({ visitingId: id, type: 1, picture: { url: 'AAA' } })).item?.id ?? 0;
  await saveVisitPic({ visitingId: id, type: 0, picture: { url: 'BBB' } });
  expect((await getVisitPic({ visitingId: id, type: 1 })).item).toEqual([
    { id: picture, type: 1, urlId: 'AAA' },
  ]);
  // Asking for type 0 gives the pictures of both types, while type 1 gives its own alone.
  expect((await getVisitPic({ visitingId: id, type: 0 })).item).toHaveLength(2);
  expect(await delVisitPic({ visitingId: other, id: picture })).toEqual({ code: 1, msg: '拍照记录不存在！' });
  expect(await delVisitPic({ visitingId: id, id: picture })).toEqual({ code: 0, item: {} });
  expect(await delVisit(id)).toMatchObject({ code: 0 });
  // The picture of type 0 was still there before `delVisit`, so the empty table shows that it went
  // with the visit.
  expect(await store.all('select * from visit_img')).toEqual([]);
});
