import { deductionInput } from './deductionInput';
import type { Side } from './documentKinds';
import { emptyMoneyDocument, leftToSettle, moneyTotals } from './moneyDocument';
import type { ReconcilableDocument, ReconciliationStatement } from './statement';
import { leftOfStatement, openedStatement, statementBody, statementProblems } from './statementEntry';
import { type ReconciledLine, reconciledLine, storedStatementLine } from './statementLines';

const kinds = {
  outbound: { type: 5, subType: 1 },
  saleReturn: { type: 6, subType: 7 },
  adjustment: { type: 11, subType: 1 },
  purchase: { type: 6, subType: 6 },
  purchaseReturn: { type: 5, subType: 2 },
  rawMaterial: { type: 10, subType: 6 },
};

const document = (
  of: keyof typeof kinds,
  preFinancialStatus: number,
  fields: Partial<ReconcilableDocument> = {},
) => ({
  businessId: 1,
  businessCode: 'A1',
  ...kinds[of],
  preFinancialStatus,
  ...fields,
});

const shown = ({ busiTotalAmount, busiDiscount, busiReceived, preFund, preFees, money }: ReconciledLine) => [
  busiTotalAmount,
  busiDiscount,
  busiReceived,
  preFund,
  preFees,
  money,
];
const amounts = { preTotalAmount: 100, preTotalSub: 10, prePaidMoney: 20, preFund: 5, preFees: 3 };
const plain = { preTotalAmount: 100, preTotalSub: 10, prePaidMoney: 20 };

test.each<[string, Side, ReconcilableDocument, picked: number[], stored: number[]]>([
  // Amount, discount, paid, fund, fees before, and what is owed: as picked, and loaded with its statement.
  ['open', 'sales', document('outbound', 1, amounts), [100, 10, 0, 0, 0, 90], [100, 10, 20, 5, 3, 62]],
  ['booked', 'sales', document('outbound', 3, amounts), [100, 10, 20, 5, 3, 62], [100, 10, 20, 5, 3, 62]],
  ['settled', 'sales', document('outbound', 4, amounts), [100, 10, 20, 5, 3, 0], [100, 10, 20, 5, 3, 0]],
  [
    'return',
    'sales',
    document('saleReturn', 3, plain),
    [-100, -10, -20, 0, 0, -70],
    [-100, -10, -20, 0, 0, -70],
  ],
  [
    'open return',
    'sales',
    document('saleReturn', 1, plain),
    [-100, -10, -20, 0, 0, -90],
    [-100, -10, -20, 0, 0, -90],
  ],
  [
    'purchase return',
    'purchase',
    document('purchaseReturn', 2, { preTotalAmount: 200, prePaidMoney: 50 }),
    [-200, 0, -50, 0, 0, -150],
    [-200, 0, -50, 0, 0, -150],
  ],
  // The same pair is no return on the other side.
  [
    '5/2 among sales',
    'sales',
    document('purchaseReturn', 3, plain),
    [100, 10, 20, 0, 0, 70],
    [100, 10, 20, 0, 0, 70],
  ],
])('a document in a statement: %s', (_, side, one, picked, stored) => {
  expect(shown(reconciledLine(side, one))).toEqual(picked);
  expect(shown(storedStatementLine(side, one))).toEqual(stored);
});

const sold = document('outbound', 3, { preTotalAmount: 1000, preTotalSub: 100, preFees: 20 });
test.each<[Side, ReconcilableDocument, 'fund' | 'fees', string, boolean]>([
  ['sales', sold, 'fees', '25', true],
  ['sales', sold, 'fees', '25.02', false],
  ['sales', sold, 'fund', '-1', false],
  ['sales', document('saleReturn', 3), 'fund', '1', false],
  ['sales', document('saleReturn', 3), 'fund', '-1', true],
  ['purchase', document('purchase', 3), 'fees', '9000', true],
  ['purchase', document('purchase', 3), 'fees', '-1', false],
  ['purchase', document('purchaseReturn', 3), 'fees', '1', false],
  ['purchase', document('rawMaterial', 3), 'fees', '-1', true],
])('a deduction in a statement: %s %o %s %s', (side, one, field, text, taken) => {
  const kind = side === 'sales' ? 'salesStatement' : 'purchaseStatement';
  const refused = deductionInput(kind, reconciledLine(side, one), { field, text }, { orderCostRadio: 5 });
  expect(refused === undefined).toBe(taken);
});

const work = (lines: ReconciledLine[], header = {}) =>
  moneyTotals({ ...emptyMoneyDocument<ReconciledLine>({ partnerId: 3, workerId: 4, ...header }), lines });

test('a statement may be empty, but deducts no more than each document owes and the partner has', () => {
  const line = reconciledLine('sales', document('outbound', 3, amounts));
  const check = (lines: ReconciledLine[]) =>
    statementProblems('sales', work(lines), { money: 100, cost: 0 })[0]?.text;
  expect(check([])).toBeUndefined();
  expect(check([{ ...line, fund: '62' }])).toBeUndefined();
  expect(
    check([
      { ...line, fund: '62.1' },
      { ...line, busiCode: 'A2', fund: '0' },
    ]),
  ).toBe('单据：A1 本次收款+资金抵扣+费用抵扣不能大于应收金额！');
  expect(
    check([
      { ...line, fund: '62' },
      { ...line, fund: '62' },
    ]),
  ).toBe('资金抵扣不能超出资金余额:100');
  const left = work([{ ...line, fund: '10', fees: '-' }], { discount: '2' });
  expect(leftToSettle(left)).toBe(50);
});

test('a document that was settled meanwhile does not hold its statement back', () => {
  const settled = { ...storedStatementLine('sales', document('outbound', 4, amounts)), fund: 30 };
  expect(statementProblems('sales', work([settled]), { money: 100 })).toEqual([]);
});

test('a stored statement goes back with all its fields, and without what the service works out', () => {
  const stored: ReconciliationStatement = {
    id: 8,
    code: 'DZ1',
    customerId: 3,
    customerName: '店',
    reconcileId: 9,
    reconcileName: '走了的人',
    status: 4,
    totalDiscount: 1,
    settleTime: '2026-01-01',
    voucher1Url: '/a.png',
    voucher2Url: '',
    // Some services send what only screens hold.
    businessList: [{ ...document('saleReturn', 3, plain), fund: -5, ...{ money: 70, key: 1 } }],
  };
  const opened = openedStatement('sales', stored);
  const vouchers = [...opened.vouchers, { url: '/serverimg/b.png' }];
  const body = statementBody('sales', { ...opened, vouchers }, { workers: [], stored });
  expect(body).toMatchObject({
    id: 8,
    status: 3,
    businessNumber: 1,
    discount: 0,
    reconcileName: '走了的人',
    settleTime: '2026-01-01',
    voucher1Url: '/a.png',
    voucher2Url: '/b.png',
    businessList: [{ preTotalAmount: -100, preTotalSub: -10, prePaidMoney: -20, fund: -5, fees: 0 }],
  });
  for (const field of ['code', 'createdTime', 'totalDiscount']) expect(body).not.toHaveProperty(field);
  for (const field of ['money', 'key']) expect(body.businessList[0]).not.toHaveProperty(field);
});

test.each([
  [{ totalReceivable: 1000, discount: 50, paidMoney: 300, totalFund: 100, totalFees: 50 }, 500],
  [{}, 0],
])('what a listed statement is owed: %o', (amountsOfRow, left) => {
  expect(leftOfStatement({ id: 1, ...amountsOfRow })).toBe(left);
});
