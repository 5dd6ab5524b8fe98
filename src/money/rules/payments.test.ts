import { accountRow } from '@/documents/rules';
import { balanceChecks } from './balanceChecks';
import { deductionInput } from './deductionInput';
import { emptyMoneyDocument, moneyTotals, withPartner, withPicked } from './moneyDocument';
import type { OpenDocument, PaymentDocument } from './paymentDocument';
import { openedPayment, type PaymentWork, paymentBody, paymentProblems } from './paymentEntry';
import {
  type PaymentKind,
  type PaymentLine,
  pickedLine,
  sentItem,
  storedLine,
  typedLine,
} from './paymentLines';

const kinds = {
  outbound: { type: 5, subType: 1 },
  saleReturn: { type: 6, subType: 7 },
  adjustment: { type: 11, subType: 3 },
  salesStatement: { type: 202 },
  purchase: { type: 6, subType: 6 },
  purchaseReturn: { type: 5, subType: 2 },
  otherReturn: { type: 2, subType: 9 },
  rawMaterial: { type: 10, subType: 6 },
  purchaseStatement: { type: 203 },
};

const pick = (kind: PaymentKind, of: keyof typeof kinds, fields: Partial<OpenDocument> = {}) =>
  pickedLine(kind, { id: 1, code: 'A1', ...kinds[of], ...fields });

const shown = ({ busiDiscount, busiReceived, money, fund, fees, payableMoney }: PaymentLine) => [
  busiDiscount,
  busiReceived,
  money,
  fund,
  fees,
  payableMoney,
];

const booked = { financialStatus: 3 };
const open = { financialStatus: 1 };
const cut = { totalAmount: 100, fullCutAmount: 10 };
const bought = { totalAmount: 500, subCost: 20, fund: 30, fees: 10 };

test.each<[string, PaymentLine, number[]]>([
  // Discount, settled before, owed, fund, fees, settled now.
  ['open outbound', pick('receipt', 'outbound', { ...cut, ...open, paidMoney: 5 }), [10, 0, 90, 0, 0, 90]],
  [
    'booked outbound',
    pick('receipt', 'outbound', { ...cut, ...booked, paidMoney: 20, fund: 5, fees: 5 }),
    [10, 30, 60, 0, 0, 60],
  ],
  ['no state is booked', pick('receipt', 'outbound', { totalAmount: 9, paidMoney: 2 }), [0, 2, 7, 0, 0, 7]],
  [
    'cents',
    pick('receipt', 'outbound', { totalAmount: 0.3, subCost: 0.1, ...open }),
    [0.1, 0, 0.2, 0, 0, 0.2],
  ],
  [
    'sales return',
    pick('receipt', 'saleReturn', { totalAmount: 50, subCost: 5, ...open }),
    [-5, 0, -45, 0, 0, -45],
  ],
  ['open purchase', pick('payment', 'purchase', { ...bought, ...open }), [20, 0, 480, 30, 10, 440]],
  [
    'booked purchase',
    pick('payment', 'purchase', { ...bought, ...booked, paidMoney: 100 }),
    [20, 140, 340, 0, 0, 340],
  ],
  [
    'purchase return',
    pick('payment', 'purchaseReturn', { ...bought, ...open }),
    [-20, 0, -480, -30, -10, -440],
  ],
  ['other return', pick('payment', 'otherReturn', { totalAmount: 8, ...open }), [0, 0, -8, 0, 0, -8]],
])('a picked document: %s', (_, line, amounts) => {
  expect(shown(line)).toEqual(amounts);
});

test('a deduction lowers what is received, and leaves what is paid', () => {
  const outbound = pick('receipt', 'outbound', { ...cut, ...open });
  const afterFund = typedLine('receipt', outbound, 'fund', '10');
  expect(afterFund).toMatchObject({ fund: '10', money: 80, payableMoney: 80 });
  expect(typedLine('receipt', afterFund, 'fees', '5')).toMatchObject({ money: 75, payableMoney: 75 });
  const purchase = pick('payment', 'purchase', { ...bought, ...open });
  expect(typedLine('payment', purchase, 'fund', '50')).toMatchObject({ money: 480, payableMoney: 440 });
});

const negative = /小于等于0/;
const positive = /大于等于0/;
const tooManyFees = /最大费用/;
test.each<
  [
    PaymentKind,
    keyof typeof kinds,
    Partial<OpenDocument>,
    'fund' | 'fees' | 'payableMoney',
    string,
    number,
    RegExp?,
  ]
>([
  ['receipt', 'outbound', { totalAmount: 1000, orientMoney: 200 }, 'fees', '40', 5],
  ['receipt', 'outbound', { totalAmount: 1000, orientMoney: 200 }, 'fees', '40.01', 5],
  ['receipt', 'outbound', { totalAmount: 1000, orientMoney: 200 }, 'fees', '40.02', 5, tooManyFees],
  ['receipt', 'outbound', { totalAmount: 1000 }, 'fees', '0.02', 0, tooManyFees],
  ['receipt', 'outbound', {}, 'fund', '-1', 0, positive],
  ['receipt', 'outbound', {}, 'fund', '-', 0],
  ['receipt', 'outbound', {}, 'payableMoney', '', 0],
  ['receipt', 'saleReturn', {}, 'payableMoney', '5', 0, negative],
  ['receipt', 'saleReturn', {}, 'payableMoney', '-5', 0],
  ['receipt', 'adjustment', { totalAmount: -30 }, 'payableMoney', '10', 0, /相同符号/],
  ['receipt', 'adjustment', { totalAmount: -30 }, 'payableMoney', '-10', 0],
  ['receipt', 'adjustment', { totalAmount: -30 }, 'payableMoney', '0', 0],
  ['payment', 'purchase', {}, 'payableMoney', '-1', 0, positive],
  ['payment', 'purchase', { totalAmount: 10 }, 'fees', '900', 0],
  ['payment', 'purchaseReturn', {}, 'fund', '5', 0, negative],
  ['payment', 'otherReturn', {}, 'fund', '5', 0],
])('typing on a %s: %s %o %s = "%s"', (...typed) => {
  const [kind, of, fields, field, text, orderCostRadio, refused] = typed;
  const said = deductionInput(kind, pick(kind, of, fields), { field, text }, { orderCostRadio });
  if (refused) expect(said).toMatch(refused);
  else expect(said).toBeUndefined();
});

test.each([
  [{ fund: 100.0005, fees: 0 }, undefined],
  [{ fund: 100.002, fees: 0 }, '资金抵扣不能超出资金余额:100'],
  [{ fund: 0, fees: 20.5 }, '费用抵扣不能超出费用余额:20'],
  [{ fund: -500, fees: -1 }, undefined],
  [{ fund: 0, fees: 30 }, undefined, 30],
  [{ fund: 0, fees: 50 }, undefined, 30],
  [{ fund: 0, fees: 50.5 }, '费用抵扣不能超出费用余额:50', 30],
])('deductions %o against 100 and 20', (sums, words, fees = 0) => {
  expect(balanceChecks(sums, { money: 100, cost: 20 }, { fund: 0, fees })).toBe(words);
});

function work(lines: PaymentLine[], paid: string, header: PaymentWork['header'] = {}): PaymentWork {
  const who = { partnerId: 3, partnerName: '店', workerId: 4 };
  const empty = emptyMoneyDocument<PaymentLine>({ ...who, ...header });
  return moneyTotals({
    ...empty,
    lines,
    accounts: [accountRow({ money: paid }), accountRow({ money: '-' })],
  });
}

const hundred = pick('receipt', 'outbound', { totalAmount: 100, ...open });
const purchase = pick('payment', 'purchase', { ...bought, ...open });
const deducted = typedLine('payment', purchase, 'fund', '50');
const overpaid = typedLine('receipt', typedLine('receipt', hundred, 'fund', '10'), 'payableMoney', '100');

test.each<[string, PaymentKind, PaymentWork, string | undefined]>([
  ['nobody', 'receipt', work([], '5', { partnerName: '' }), '请选择客户！'],
  ['no payer', 'payment', work([], '5', { workerId: undefined }), '请选择付款人！'],
  ['nothing', 'payment', work([], ''), '付款金额必须大于0'],
  ['money alone', 'receipt', work([], '20'), undefined],
  ['with a discount', 'receipt', work([hundred], '95', { discount: '5' }), undefined],
  ['half a cent short', 'receipt', work([hundred], '94.995', { discount: '5' }), undefined],
  [
    'two cents short',
    'receipt',
    work([hundred], '94.98', { discount: '5' }),
    '单据总额100必须等于优惠5+收款金额94.98',
  ],
  [
    'more than owed, on an open document',
    'receipt',
    work([overpaid], '100'),
    '单据A1本次收款+资金抵扣+费用抵扣不能大于应收金额！',
  ],
  [
    'a deduction above what is owed, with the rest paid back',
    'receipt',
    work([typedLine('receipt', hundred, 'fund', '150')], '-50'),
    '单据A1本次收款+资金抵扣+费用抵扣不能大于应收金额！',
  ],
  [
    'a deduction on top',
    'payment',
    work([deducted], '440'),
    '单据A1本次付款+资金抵扣+费用抵扣不能大于应付！',
  ],
  [
    'the payment lowered',
    'payment',
    work([typedLine('payment', deducted, 'payableMoney', '420')], '420'),
    undefined,
  ],
  [
    'a statement is not held to it',
    'payment',
    work(
      [typedLine('payment', pick('payment', 'purchaseStatement', { totalAmount: 5 }), 'payableMoney', '6')],
      '6',
    ),
    undefined,
  ],
])('saving a document: %s', (_, kind, document, words) => {
  expect(paymentProblems(kind, document, { money: 1000, cost: 1000 })[0]?.text).toBe(words);
});

test('what is sent: half-typed amounts as 0, only filled accounts, a discount with documents only', () => {
  const unfinished = { ...hundred, fund: '-', fees: '' };
  const sending = { status: 1, workers: [], user: { workerId: 4, realname: '赵敏' } } as const;
  const body = paymentBody('receipt', work([unfinished], '95', { discount: '5' }), sending);
  expect(body).toMatchObject({
    id: null,
    type: 0,
    workerId: '4',
    workerName: '赵敏',
    discount: '5',
    payableMoney: 100,
  });
  expect(body.paymentAccountList).toHaveLength(1);
  expect(body.paymentItemList).toEqual([
    expect.objectContaining({
      busiFund: 0,
      busiFees: 0,
      paidMoney: 100,
      money: 100,
      fund: 0,
      businessType: 1,
    }),
  ]);
  expect(paymentBody('payment', work([], '95', { discount: '5' }), sending)).toMatchObject({
    discount: 0,
    workerId: 4,
  });
  expect(sentItem('receipt', pick('receipt', 'salesStatement'))).toMatchObject({ businessType: 2 });
});

test('a stored document goes back as it came', () => {
  const item = {
    id: 70,
    businessId: 9,
    money: 100,
    fund: 3,
    busiFund: 10,
    busiFees: 5,
    paidMoney: 85,
    revision: 2,
  };
  const account = { id: 61, accountId: 2, accountName: '现金', tenantId: 8, money: 85 };
  const stored: PaymentDocument = {
    id: 5,
    code: 'SK1',
    workerId: '7',
    workerName: '走了的人',
    discount: 0,
    checkor: '赵敏',
    paymentItemList: [item],
    paymentAccountList: [account],
  };
  const opened = openedPayment('receipt', stored);
  expect(opened.lines[0]).toMatchObject({ premoney: 100, money: 85, busiReceived: 3, payableMoney: 85 });
  const body = paymentBody('receipt', opened, { status: 2, workers: [], user: {}, stored });
  expect(body).toMatchObject({ id: 5, status: 2, workerId: '7', workerName: '走了的人', checkor: '赵敏' });
  expect(body).not.toHaveProperty('code');
  expect(body.paymentItemList[0]).toMatchObject(item);
  expect(body.paymentAccountList).toEqual([{ accountId: 2, accountName: '现金', money: 85 }]);
  expect(sentItem('payment', storedLine('payment', item))).not.toHaveProperty('id');
});

test('documents are there once, and leave with their partner', () => {
  const document = work(
    withPicked(
      [hundred],
      [
        { ...hundred, money: 1 },
        { ...hundred, businessId: 2 },
        // A statement may have the id of an out-bound document.
        { ...hundred, busiCode: 'DZ1', type: 202 },
      ],
    ),
    '',
  );
  expect(document.lines.map(({ businessId, busiCode, money }) => [businessId, busiCode, money])).toEqual([
    [1, 'A1', 100],
    [2, 'A1', 100],
    [1, 'DZ1', 100],
  ]);
  expect(withPartner(document, { id: 3, name: '店' }).lines).toHaveLength(3);
  expect(withPartner(document, { id: 4, name: '别的店' }).lines).toEqual([]);
});
