/*
 * Checks how report forms are opened, validated and turned into bodies, and how lines asked of a
 * supplier are validated. The stored goods has two reports with different days, so that a mix-up
 * of kinds would show.
 */
import { askProblems, external, ofBatch, openedReport, reportBody, reportProblems } from './goodsReports';

const goods = { goodsId: 4, platGoodsId: 40, goodsName: '茶' };
const file = (id: number) => ({ id, fileName: `${id}.png`, suffix: 'png', url: `${id}.png`, certId: 9 });
const fresh = { fileName: 'new.png', suffix: 'png', url: 'new.png' };
const stored = {
  goodsId: 4,
  batch: '2027-01-01',
  batchReport: { endDate: '2026-05-05' },
  externalReport: {
    id: 9,
    endDate: '2026-06-06',
    certFiles: [file(1), file(2)],
    lastShareTime: 'x',
    level: 'A',
  },
};

test('an edited report takes its own day, loses only what was removed and keeps fields that nobody reads', () => {
  // The external report's own day wins; the fallback would have found the batch report's
  // 2026-05-05 first.
  const form = openedReport(external, goods, stored);
  expect(form).toMatchObject({ endDate: '2026-06-06', batch: '2027-01-01' });
  // File 1 is gone from the form and so lands in filesDel; level passes through, while
  // lastShareTime is dropped.
  expect(reportBody({ ...form, files: { [external]: [file(2), fresh] } }, stored)).toEqual({
    goodsId: 4,
    platGoodsId: 40,
    externalReport: {
      id: 9,
      level: 'A',
      batch: '2027-01-01',
      endDate: '2026-06-06',
      files: [file(2)],
      filesAdd: [fresh],
      filesDel: [1],
    },
  });
});

test.each([
  [{ goods: undefined }, '请选择商品'],
  [{ endDate: '' }, '请选择生产日期'],
  [{ kind: external, batch: '' }, '请填写有效期'],
  [{ kind: external, batch: '2022' }, '有效期格式不正确!'],
  // A file of another kind is none of this one.
  [{ kind: external, batch: '2022-01-01' }, '报告不能为空，请上传！'],
  [{}, undefined],
])('a report with %j: %s', (changes, problem) => {
  // Valid as it stands, which the last row proves; each other row spoils it and looks at the first
  // problem only.
  const form = { ...openedReport(ofBatch, goods), endDate: '2026-01-01', files: { [ofBatch]: [fresh] } };
  expect(reportProblems({ ...form, ...changes })[0]?.text).toBe(problem);
});

test('a half-typed day is not sent to a supplier', () => {
  const line = { askType: 1, batch: '' as const };
  const half = { ...line, productionDate: '2024' };
  // With askType 0 the line is not asked for, so its half-typed day is no problem, but nothing is
  // left to ask.
  expect(askProblems([{ ...half, askType: 0 }])).toMatchObject([{ text: '请选择要索取的证件！' }]);
  // The field is the line's index, here the second one.
  expect(askProblems([line, half])).toMatchObject([{ field: '1', text: '生产日期格式错误！' }]);
  expect(askProblems([line, { ...half, askType: 0 }])).toEqual([]);
});
