import {
  hintOf,
  openOperations,
  operations,
  photographable,
  photoProblem,
  type TerminalDisplayCheck,
} from './check';
import { openedSettlement, settledBy, settlementProblems, storeSettlementBody } from './settlement';

const now = new Date(2026, 2, 18, 9);
const check: TerminalDisplayCheck = {
  id: 7,
  status: 0,
  displayType: '0',
  brandName: '溪澄',
  startDate: '2026-03-01',
  endDate: '2026-03-18',
};
const photo = (imgType: number, id: number) => ({ id, url: `/${id}.jpg`, fileName: '', imgType });
const photos = (count: number, imgType = 0) => Array.from({ length: count }, (_, id) => photo(imgType, id));

test.each<[string, Partial<TerminalDisplayCheck>, string | undefined]>([
  ['on its last day', {}, undefined],
  ['the day after', { endDate: '2026-03-17' }, '不在陈列时间内的陈列不能检查！'],
  ['from tomorrow on', { startDate: '2026-03-19' }, undefined],
  ['from the day after tomorrow on', { startDate: '2026-03-20' }, '不在陈列时间内的陈列不能检查！'],
  ['with six photos', { pictures: photos(6) }, undefined],
  ['with seven photos', { pictures: photos(7) }, '最多只能上传7张图片！'],
  ['with pictures of another kind', { pictures: photos(7, 1) }, undefined],
])('a display %s', (_, changes, said) => {
  expect(photoProblem({ ...check, ...changes }, now)).toBe(said);
});

test.each<[number | undefined, number | undefined, boolean, string]>([
  [undefined, undefined, true, '【请拍照检查】'],
  [0, undefined, true, '【请拍照检查】'],
  [1, undefined, true, '【请拍照检查】'],
  [2, undefined, false, '【点击可选择操作】'],
  [2, 2, false, '【多次驳回，不可拍照】'],
  [3, undefined, true, '【单次驳回，请重新拍照】'],
  [3, 2, false, '【多次驳回，不可拍照】'],
])('in state %p, rejected %p times', (status, rejectTimes, open, hint) => {
  const one = { ...check, status, rejectTimes };
  expect([photographable(one), hintOf(one, true)]).toEqual([open, hint]);
});

test.each<[Partial<TerminalDisplayCheck>, readonly string[]]>([
  [{ status: 1 }, ['审核']],
  [{ status: 2, financialStatus: 0, excitationFinancialStatus: '0' }, ['终端结算', '业务结算']],
  [{ status: 2, financialStatus: 0, excitationFinancialStatus: 0, displayType: '1' }, ['业务结算']],
  [{ status: 2, financialStatus: 1, excitationFinancialStatus: 2 }, []],
  [{ status: 2 }, []],
])('%j offers %j', (changes, open) => {
  expect(openOperations({ ...check, ...changes }, operations)).toEqual(open);
  expect(openOperations({ ...check, ...changes }, [])).toEqual([]);
});

test.each(['终端结算', '业务结算'] as const)('%s is not offered again once it is done', (operation) => {
  const open = { ...check, status: 2, financialStatus: 0, excitationFinancialStatus: 0 };
  expect(openOperations(open, operations)).toContain(operation);
  expect(openOperations({ ...open, ...settledBy[operation] }, operations)).not.toContain(operation);
});

test('a settlement needs an amount, and an account only where it is paid in cash', () => {
  const proposed = openedSettlement('终端结算', { ...check, cost: 300 });
  const said = (changes: Partial<typeof proposed>, operation: '终端结算' | '业务结算' = '终端结算') =>
    settlementProblems(operation, { ...proposed, ...changes }).map(({ field }) => field);
  expect(said({})).toEqual(['accountId']);
  expect(said({}, '业务结算')).toEqual([]);
  expect(said({ type: '3', money: '0' })).toEqual([]);
  for (const money of ['', ' ', '-1', '1,200', '9'.repeat(400)])
    expect(said({ type: '3', money })).toEqual(['money']);
  const body = storeSettlementBody({ storeName: '', workerName: '', storeId: 8 }, check, {
    ...proposed,
    accountId: 4,
    type: '3',
  });
  expect(body).toMatchObject({ storeId: 8, payAccountId: 0, checks: [{ id: 7, settlementMoney: 300 }] });
});
