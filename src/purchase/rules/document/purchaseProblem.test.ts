import { awaited } from '@/core/choices';
import { accountRow } from '@/documents/rules';
import { boughtBottles } from '@/documents/testing';
import { editBody, editRules } from '../order/editOrder';
import { newOrderRules } from '../order/newOrder';
import { returnProblem, returnTotals } from '../purchaseReturn';
import { receiptRules } from '../receipt';
import type { PurchaseDocument, PurchaseHeader } from './purchaseDocument';
import { purchaseProblem, wrongInPurchase } from './purchaseProblem';
import { company, lookups, samplePurchase } from './samplePurchase';
import { fromStoredOrder, fromStoredReceipt } from './storedPurchase';

const problems = {
  order: (document: PurchaseDocument) => purchaseProblem(document, newOrderRules, company, lookups)?.text,
  edit: (document: PurchaseDocument) => purchaseProblem(document, editRules, company, lookups)?.text,
  receipt: (document: PurchaseDocument) =>
    purchaseProblem(document, receiptRules(true), company, lookups)?.text,
  return: ({ purchases, ...document }: PurchaseDocument) =>
    returnProblem(returnTotals({ ...document, purchases: [], returns: purchases }), company)?.text,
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
      'paid back what is shown of it',
      'order',
      { ...paying(-58.34), purchases: [], returns: [boughtBottles(7.292, 8)] },
      undefined,
    ],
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

  test('who sees no prices takes in less than was paid for, and goods without a price', () => {
    const fewer = { ...paying(60), ...header({ fund: '40' }), purchases: [boughtBottles(9, 10)] };
    const booked = { ...fewer, stored: { header: { merchantId: 4, financialStatus: 2, totalAmount: 100 } } };
    for (const fields of [fewer, booked, { purchases: [boughtBottles(9, '')] }]) {
      const receipt = samplePurchase(fields);
      expect(problems.receipt(receipt)).toBeDefined();
      expect(purchaseProblem(receipt, receiptRules(false), company, lookups)).toBeUndefined();
    }
  });

  test('nothing is saved before the supplier’s balances and the warehouses have come, nor an audited order', () => {
    const waiting = samplePurchase({ account: undefined });
    expect(problems.order(waiting)).toBe('数据还没有加载，请稍后再试！');
    const unnamed = purchaseProblem(samplePurchase(), receiptRules(true), company, {
      ...lookups,
      warehouses: awaited,
    });
    expect(unnamed?.text).toBe('数据还没有加载，请稍后再试！');
    expect(problems.edit(samplePurchase({ stored: { header: { status: 4 } } }))).toBe(
      '单据是已审核状态，不能保存！',
    );
  });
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
