import { awaited } from '@/core/choices';
import { accountRow } from '@/documents/rules';
import { boughtBottles, plainCompany } from '@/documents/testing';
import { fromDraft, orderDraft, receiptDraft } from './drafts';
import { editBody, editRules } from './editOrder';
import { newOrderBody, newOrderRules } from './newOrder';
import type { PurchaseDocument, PurchaseHeader } from './purchaseDocument';
import { purchaseProblem, wrongInPurchase } from './purchaseProblem';
import { returnBody, returnProblem, returnTotals } from './purchaseReturn';
import { purchaseTotals, settledBy } from './purchaseTotals';
import { receiptBody, receiptRules, receiptTotals } from './receipt';
import { samplePurchase } from './samplePurchase';
import { fromStoredOrder, fromStoredReceipt, fromStoredReturn } from './storedPurchase';
import { supplierChosen } from './supplierChosen';

const lookups = {
  workers: [{ id: 3, name: '陈立国' }],
  warehouses: [{ id: 1, name: '主仓库' }],
  cashAccounts: [{ id: 7, shortName: '现金', accountName: '现金账户' }],
};
const company = { ...plainCompany, productionTime: true, batchEnable: true };

const problems = {
  order: (document: PurchaseDocument) => purchaseProblem(document, newOrderRules, company, lookups),
  edit: (document: PurchaseDocument) => purchaseProblem(document, editRules, company, lookups),
  receipt: (document: PurchaseDocument) => purchaseProblem(document, receiptRules, company, lookups),
  return: ({ purchases, ...document }: PurchaseDocument) =>
    returnProblem(returnTotals({ ...document, purchases: [], returns: purchases }), company),
};
type Kind = keyof typeof problems;

const header = (fields: PurchaseHeader) => ({ header: fields });
const paying = (...money: number[]) => ({ accounts: money.map((amount) => accountRow({ money: amount })) });

describe('the lines of a save', () => {
  const dated = { produceEnable: 1, produceDate: '2026-03-10' };
  test.each<[string, Parameters<typeof boughtBottles>, Partial<Record<Kind, string>>]>([
    ['too little', [0.0009, 1], { order: '没有填写数量', edit: '没有填写数量', return: '没有填写数量' }],
    ['just enough', [0.001, 1], {}],
    ['for nothing', [1, 0], { order: '没有填写价格', receipt: '没有填写价格', return: '没有填写价格' }],
    ['given', [1, 0, { gift: 1 }], {}],
    ['given without a price', [1, '', { gift: 1 }], { edit: '没有填写价格', receipt: '没有填写价格' }],
    ['made today', [1, 1, dated], {}],
    [
      'made tomorrow',
      [1, 1, { ...dated, produceDate: '2026-03-11' }],
      { order: '的生产日期不能大于今天！', receipt: '的生产日期不能大于今天！' },
    ],
    [
      'dated without hyphens',
      [1, 1, { ...dated, produceDate: '20260310' }],
      { order: '生产日期格式不正确', return: '生产日期格式不正确' },
    ],
    [
      'undated',
      [1, 1, { produceEnable: 1 }],
      {
        order: '的生产日期请输入2000-01-01格式的生产日期!',
        return: '的生产日期请输入2000-01-01格式的生产日期!',
      },
    ],
    ['without its batch', [1, 1, { batchEnable: 1 }], { edit: '没有填写批次', return: '没有填写批次' }],
  ])('%s', (_, line, expected) => {
    const document = samplePurchase({ purchases: [boughtBottles(...line)] });
    // Paid wholly by nothing: only the line can fail.
    for (const kind of Object.keys(problems) as Kind[]) {
      const words = expected[kind];
      if (words) expect(problems[kind](document)).toBe(`溪水${words}`);
      else if (Object.keys(expected).length === 0) expect(problems[kind](document)).toBeUndefined();
    }
  });

  test('two batches of one date are one line too many, except when they go back', () => {
    const line = { goodsId: 1, produceDate: '2026-01-01' };
    const twice = [
      boughtBottles(1, 1, { ...line, batch: 'A' }),
      boughtBottles(1, 1, { ...line, batch: 'B' }),
    ];
    const document = samplePurchase({ purchases: twice });
    expect(problems.order(document)).toBe('采购商品:溪水有重复,请处理!');
    expect(problems.edit(document)).toBe('采购商品:溪水有重复,请处理!');
    expect(problems.receipt(document)).toBe('采购产品:溪水有重复,请处理!');
    expect(problems.return(document)).toBeUndefined();
  });
});

describe('the money of a save', () => {
  const prepaid = { settlement: 1 };
  test.each<[string, Kind, Partial<PurchaseDocument>, string | undefined]>([
    ['a part payment', 'order', paying(50), undefined],
    ['within a cent', 'order', paying(100.005), undefined],
    [
      'too much cash',
      'order',
      paying(100.02),
      '账户总额(100.02)+使用资金(0)+使用费用(0)大于总金额(100)-优惠金额(0)，不能提交！',
    ],
    ['paid first', 'order', header({ ...prepaid, fund: '60', fees: '30', subCost: '10' }), undefined],
    [
      'paid first in part',
      'order',
      header({ ...prepaid, fund: '60', fees: '30', subCost: '9' }),
      '使用资金(60)+使用费用(30)不等于总金额(100)-优惠金额(9)，不能提交！',
    ],
    [
      'more fund than there is',
      'order',
      { purchases: [boughtBottles(20, 10)], ...header({ fund: '100.02' }) },
      '使用资金(100.02)不能大于可用资金(100)',
    ],
    [
      'more paid back than is due',
      'order',
      { ...paying(-40), returns: [boughtBottles(13, 10, { gift: 2 })] },
      '账户总额(-40)小于总金额(-30)，不能提交！',
    ],
    ['paid back what is due', 'order', { ...paying(-30), returns: [boughtBottles(13, 10)] }, undefined],
    [
      'an order paid first with less',
      'edit',
      header({ ...prepaid, fund: '60' }),
      '使用资金(60)使用费用(0)不等于总金额(100)-优惠金额(0)，不能提交！',
    ],
    ['a fund that a credit order does not send', 'edit', header({ fund: '500' }), undefined],
    [
      'an order with too much cash',
      'edit',
      { ...paying(100, 5), ...header({ fund: '50' }) },
      '付款总额(105)使用资金(50)使用费用(0)不等于总金额(100)-优惠金额(0)，不能提交！',
    ],
    [
      'a receipt with too much cash',
      'receipt',
      paying(101),
      '账户总额(101)+使用资金(0)+使用费用(0)不等于总金额(100)-优惠金额(0)，不能提交！',
    ],
    ['cash back on a receipt', 'receipt', paying(-20, 100), undefined],
    [
      'a return settled in three ways',
      'return',
      { ...paying(50), ...header({ fund: '30', fees: '20' }) },
      undefined,
    ],
    [
      'a return that brings too much',
      'return',
      { ...paying(50), ...header({ fund: '30', fees: '20.02' }) },
      '账户总额(50)+资金上帐(30)+费用上账(20.02)不能大于总应退金额(100)-优惠金额(0)',
    ],
  ])('%s', (_, kind, fields, expected) => {
    expect(problems[kind](samplePurchase(fields))).toBe(expected);
  });

  test('a booked document goes on costing the same, whatever pays it', () => {
    const stored = { header: { merchantId: 4, financialStatus: 2, totalAmount: 100 } };
    const dearer = { stored, purchases: [boughtBottles(1, 100.02)] };
    const words = (name: string) => `已收帐的单据，${name}：100.02不等于修改前${name}：100`;
    expect(problems.edit(samplePurchase(dearer))).toBe(words('应收金额'));
    expect(problems.receipt(samplePurchase(dearer))).toBe(words('应付金额'));
    expect(problems.return(samplePurchase(dearer))).toBe(words('应付金额'));
    const fund = samplePurchase({ stored, ...header({ fund: '500' }) });
    expect(problems.receipt(fund)).toBeUndefined();
    expect(editBody(fund, { id: 1, status: 2 }, lookups).fund).toBe('500');
    expect(
      problems.edit(samplePurchase({ stored, purchases: [boughtBottles(0, 1), boughtBottles(1, 100)] })),
    ).toBe('溪水没有填写数量');
  });

  test('nothing is saved before the supplier’s balances and the warehouses have come, nor an audited order', () => {
    const waiting = samplePurchase({ account: undefined });
    expect(problems.order(waiting)).toBe('数据还没有加载，请稍后再试！');
    const unnamed = purchaseProblem(samplePurchase(), receiptRules, company, {
      ...lookups,
      warehouses: awaited,
    });
    expect(unnamed).toBe('数据还没有加载，请稍后再试！');
    expect(problems.edit(samplePurchase({ stored: { header: { status: 4 } } }))).toBe(
      '单据是已审核状态，不能保存！',
    );
  });
});

test('cash does not count while a document is to be paid first, and is there again afterwards', () => {
  const accounts = [accountRow({ accountId: 1, money: 60 }), accountRow({ accountId: 2, money: 40 })];
  const prepaid = settledBy(samplePurchase({ accounts }), 1);
  expect(prepaid.accounts).toMatchObject([{ accountId: 1, money: '' }]);
  expect(settledBy(settledBy(prepaid, 1), 2).accounts).toEqual(accounts);
});

test('of goods paid in advance only what is left of the money counts, and nothing that goes back', () => {
  const prepayments = [
    { companyOrientPayment: { id: 1, type: 1, remainMoney: 200 } },
    { companyOrientPayment: { id: 2, type: 2, remainMoney: 1 } },
  ];
  const order = purchaseTotals(
    samplePurchase({
      prepayments,
      purchases: [boughtBottles(30, 10, { orientId: 1 }), boughtBottles(0.3, 0.1, { orientId: 2 })],
      returns: [boughtBottles(5, 10, { gift: 2, orientId: 1 })],
      gifts: [boughtBottles(1, 0, { gift: 1, orientId: 2 })],
    }),
  );
  expect(order.header).toMatchObject({ totalAmount: 250.03, totalNumber: 36.3, orientMoney: 200.03 });
});

test('what is sent: ids as text, cash as typed, no cash on what is paid first', () => {
  const accounts = [accountRow({ accountId: 7, money: '40' }), accountRow({ money: '-10' }), accountRow()];
  const order = samplePurchase({ accounts });
  const cash = { money: '40', accountId: 7, accountName: '现金账户' };
  expect(newOrderBody(order, lookups)).toMatchObject({
    id: null,
    status: 3,
    companyWorkerId: '3',
    warehouseId: '1',
    warehouseName: '主仓库',
    paidMoney: 30,
    businessAccountList: [cash, { money: '-10' }],
  });
  // Money that the supplier paid back is shown, and goes out with stored documents too.
  const refund = { paidMoney: 30, businessAccountList: [cash, { money: '-10' }] };
  expect(editBody(order, { id: 5, status: 2 }, lookups)).toMatchObject(refund);
  const receipt = receiptBody(order, { id: 5, status: 4 }, lookups);
  expect(receipt).toMatchObject(refund);
  expect(Object.keys(receipt.businessItemList[0] ?? {})).not.toContain('gus');
  const prepaid = samplePurchase({ accounts: [], ...header({ settlement: 1 }) });
  expect(newOrderBody(prepaid, lookups).businessAccountList).toBeNull();
});

test('stored lines come back in their lists, split into boxes and bottles', () => {
  const { goodsId, ...line } = boughtBottles(30, 2, { unitType: 1 });
  const lines = [0, 1, 2].map((gift) => ({ ...line, goodsId: gift + 1, gift }));
  const order = fromStoredOrder({
    settlement: 2,
    businessItemList: [...lines, { ...line, goodsId: 4, price: 0 }],
  });
  const ids = (list: { goodsId: number }[]) => list.map((one) => one.goodsId);
  expect([order.purchases, order.returns, order.gifts].map(ids)).toEqual([[1, 4], [3], [2]]);
  expect(order.purchases[0]).toMatchObject({ number: 2, basicNumberValue: 6, unitType: 0, priceValue: 2 });
  // On a receipt, what came for nothing is a gift; what came without a price still needs one.
  const unpriced = { ...line, goodsId: 5, price: undefined };
  const receipt = fromStoredReceipt({ items: [...lines, { ...line, goodsId: 4, price: 0 }, unpriced] });
  expect([receipt.purchases, receipt.gifts].map(ids)).toEqual([
    [1, 3, 5],
    [2, 4],
  ]);
});

test('a draft goes on with its supplier and lines, but not with its receiver and its voucher', () => {
  const order = samplePurchase(header({ exPersonId: 9, reservedStr8: 'a.png', note: '早上送' }));
  const draft = orderDraft(order);
  expect(draft).toMatchObject({ MerId: 4, P1: [{ basicNumber: 10 }], B: { note: '早上送' } });
  const next = fromDraft(draft ?? {}, samplePurchase(header({ exPersonId: 3 })));
  expect(next.header).toMatchObject({ merchantId: 4, exPersonId: 3, note: '早上送' });
  expect(next.header.reservedStr8).toBeUndefined();
  const gifts = { purchases: [], gifts: [boughtBottles(1, 0)] };
  expect(receiptDraft(samplePurchase(gifts))).toBeUndefined();
  expect(orderDraft(samplePurchase(gifts))).toBeDefined();
});

test('goods that one supplier was paid for in advance are bought plainly from another, until he is chosen again', () => {
  const plain = boughtBottles(10, 10);
  const tied = { ...boughtBottles(10, 10, { orientId: 5, orientType: 1 }), goodsId: plain.goodsId };
  const order = samplePurchase({ purchases: [tied, plain] });
  expect(supplierChosen(order, { id: 4 }).purchases).toEqual(order.purchases);
  const other = supplierChosen(order, { id: 9 });
  const [sent] = newOrderBody(other, lookups).itemVoList;
  expect(sent).toMatchObject({ basicNumber: 10, price: 10 });
  expect(Object.keys(sent ?? {})).not.toEqual(expect.arrayContaining(['orientId']));
  // Both are bought plainly now, and stand beside one another.
  expect(problems.order({ ...other, account: {}, prepayments: [] })).toBeUndefined();
  expect(supplierChosen(supplierChosen(other, { id: 8 }), { id: 4 }).purchases).toEqual(order.purchases);
});

test('goods that became alike under another supplier may stay so in the stored document, but no more of them', () => {
  const alike = () => ({ ...boughtBottles(10, 10), goodsId: 7 });
  const known = { account: {}, prepayments: [] };
  const stored = { merchantId: 4, companyWorkerId: 3, warehouseId: 1, settlement: 2 };
  const order = { ...fromStoredOrder({ ...stored, businessItemList: [alike(), alike()] }), ...known };
  const receipt = { ...fromStoredReceipt({ ...stored, items: [alike(), alike()] }), ...known };
  expect([problems.edit(order), problems.receipt(receipt)]).toEqual([undefined, undefined]);
  const third = { ...order, purchases: [...order.purchases, alike()] };
  expect(problems.edit(third)).toBe('采购商品:溪水有重复,请处理!');
  expect(wrongInPurchase(third, editRules, company).size).toBe(3);
});

test('what was booked in cash stays when the document is to be paid first', () => {
  const rows = [{ accountId: 7, money: 40 }];
  const receipt = { merchantId: 4, financialStatus: 2, settlement: 2, businessAccounts: rows };
  const prepaid = settledBy(fromStoredReceipt(receipt), 1);
  const sent = receiptBody(prepaid, { id: 5, status: 2 }, lookups);
  expect(sent).toMatchObject({ settlement: '1', paidMoney: 40, businessAccountList: rows });
  const again = fromStoredReceipt({ ...receipt, settlement: 1 });
  expect(receiptBody(again, { id: 5, status: 2 }, lookups)).toMatchObject({ paidMoney: 40 });
  const open = settledBy(fromStoredReceipt({ ...receipt, financialStatus: 1 }), 1);
  const body = receiptBody(open, { id: 5, status: 2 }, lookups);
  expect(body).toMatchObject({ paidMoney: 0, businessAccountList: null });
});

test('a stored return keeps its refunds, whatever settlement its record names', () => {
  const stored = { merchantId: 4, settlement: 1, businessAccountList: [{ accountId: 7, money: 40 }] };
  const opened = fromStoredReturn(stored);
  expect(returnBody(opened, { id: 5, status: 3 }, lookups)).toMatchObject({
    paidMoney: 40,
    businessAccountList: [{ accountId: 7, money: 40 }],
  });
});

test('without the right to see prices the amounts stay as they came until a line is worth something else', () => {
  const items = [boughtBottles(10, 10)];
  const opened = fromStoredReceipt({ merchantId: 4, totalAmount: 90, orientMoney: 5, items });
  expect(receiptTotals(opened, false).header).toMatchObject({ totalAmount: 90, orientMoney: 5 });
  const more = { ...opened, purchases: [...opened.purchases, boughtBottles(18, 10)] };
  expect(receiptTotals(more, false).header.totalAmount).toBe(280);
  expect(receiptTotals(opened, true).header.totalAmount).toBe(100);
});

describe('what a supplier holds of ours', () => {
  const unknown = { account: undefined, prepayments: undefined };
  const refused = { account: true, prepayments: true };
  const tied = { purchases: [boughtBottles(10, 10, { orientId: 5 })] };
  const wait = '数据还没有加载，请稍后再试！';
  const opened = { stored: { header: { merchantId: 4, fund: 50 } } };
  test.each<[string, Partial<PurchaseDocument>, string | undefined]>([
    ['is waited for', {}, wait],
    ['holds nothing back when it is refused', { refused }, undefined],
    ['must be known to pay with it', { refused, ...header({ fund: '50' }) }, wait],
    [
      'need not be known for what the document holds',
      { refused, ...opened, ...header({ fund: 50 }) },
      undefined,
    ],
    ['must be known for goods paid in advance', { refused, ...tied }, wait],
    ['must be known for one of the two', { refused: { account: true } }, wait],
  ])('%s', (_, fields, expected) => {
    expect(problems.receipt(samplePurchase({ ...unknown, ...fields }))).toBe(expected);
  });
});
