import { type BillingOrder, billingInterval, byBillingInterval } from './nearbyCustomers';
import { photoRows, type VisitRecord } from './visitRecord';

const now = new Date(2026, 2, 10, 12, 0, 0);

test.each([
  ['never bought', undefined, ''],
  ['half an hour ago', '2026-03-10 11:30:00', ''],
  ['11 hours ago', '2026-03-10 01:00:00', 0],
  ['12 hours ago', '2026-03-10 00:00:00', 1],
  ['23 hours ago', '2026-03-09 13:00:00', 1],
  ['35 hours ago', '2026-03-09 01:00:00', 1],
  ['36 hours ago', '2026-03-09 00:00:00', 2],
  ['a clock that runs behind', '2026-03-10 15:00:00', 0],
])('%s: %s', (_case, last, days) => {
  expect(billingInterval(last, now)).toBe(days);
});

test.each<[BillingOrder, number[]]>([
  ['down', [1, 2, 4, 3, 5]],
  ['up', [3, 5, 2, 4, 1]],
])('%s: customers with the same interval keep their order', (order, ids) => {
  const rows = [
    { id: 1, kdjg: 5 },
    { id: 2, kdjg: 2 },
    { id: 3, kdjg: '' as const },
    { id: 4, kdjg: 2 },
    { id: 5, kdjg: 0 },
  ];
  expect(byBillingInterval(rows, order).map(({ id }) => id)).toEqual(ids);
});

test('photos without a picture or a type count as taken before tidying', () => {
  const visit = {
    displayImgList: [{ type: 1, url: 'a' }, { type: 0 }, { url: 'b' }],
    displayCapturings: [{ img: 'c', imgType: '1' }, { img: 'd' }],
  } as VisitRecord;
  expect(photoRows(visit)).toEqual([
    { title: '理货前拍照:', count: 2, files: [{ type: 0 }, { url: 'b' }] },
    { title: '理货后拍照:', count: 1, files: [{ type: 1, url: 'a' }] },
    { title: '陈列拍照:', count: 1, files: [{ url: 'd' }] },
  ]);
});
