import { type Agreement, agreementBody, agreementProblems, newRow, ofType } from './agreement';

const store = { storeId: 8, storeName: '惠民超市', businessArea: 120, workerId: 2, workerName: '李晓峰' };
const row = {
  key: 'a',
  displayType: '0',
  displayStyle: '端架',
  position: '主通道',
  cost: '300',
  startDate: '2026-03-18',
  endDate: '2026-03-31',
  brandId: 3,
  brandName: '溪澄',
};
const agreement = (changes: Partial<typeof row>): Agreement => ({ store, rows: [{ ...row, ...changes }] });

test.each<[string, Agreement, string | undefined]>([
  ['complete', agreement({}), undefined],
  ['no display at all', { store, rows: [] }, undefined],
  ['no store', { store: {}, rows: [] }, '门店名字为必填项，请填写或者选择！'],
  ['an area of 0', { store: { ...store, businessArea: 0 }, rows: [] }, undefined],
  ['a fee of 0', agreement({ cost: '0' }), '第1行数据，陈列费用必须大于0，请填写！'],
  ['a blank fee', agreement({ cost: ' ' }), '第1行数据，陈列费用必须大于0，请填写！'],
  ['nothing paid', agreement({ displayType: '1', cost: '' }), undefined],
  ['half a first day', agreement({ startDate: '2026-03' }), '第1行数据，陈列开始时间不完整，请重新填写！'],
  ['no last day', agreement({ endDate: '' }), '第1行数据，陈列结束时间为空，请选择！'],
  [
    'the end before the start',
    agreement({ endDate: '2026-03-17' }),
    '第1行数据，陈列结束时间不能小于陈列开始时间，请重新选择！',
  ],
  ['no brand', agreement({ brandId: undefined }), '第1行数据，陈列品牌为空，请选择！'],
])('an agreement with %s', (_, written, said) => {
  expect(agreementProblems(written)[0]?.text).toBe(said);
});

test('a display begins today and ends with the month; an unpaid one a year later', () => {
  const today = new Date(2027, 1, 10);
  expect(newRow(today)).toMatchObject({ startDate: '2027-02-10', endDate: '2027-02-28' });
  expect(ofType('1', today)).toMatchObject({ cost: '0', startDate: '2027-02-10', endDate: '2028-02-29' });
  expect(ofType('0', today)).toEqual({ displayType: '0' });
});

test('only a new agreement takes watermark and photos along, and an unpaid display costs nothing', () => {
  const photographed = {
    ...row,
    displayType: '1',
    waterMark: '溪禾',
    pictureCheck: { location: '34.8,113.6' },
  };
  const filesOf = (key: string) => [{ url: `/${key}.jpg`, name: 'a.jpg', id: 7 }];
  const [sent] = agreementBody({ store, rows: [photographed] }, true, filesOf).displayList;
  expect(sent).toMatchObject({
    cost: 0,
    waterMark: '溪禾',
    pictureCheck: {
      location: '34.8,113.6',
      uploadImg: [{ url: '/a.jpg', fileName: 'a.jpg', suffix: undefined, imgType: 0 }],
    },
  });
  const [changed] = agreementBody({ store, rows: [photographed] }, false, filesOf).displayList;
  expect(changed).not.toHaveProperty('waterMark');
  expect(changed).not.toHaveProperty('key');
});
