import { toJson } from '@/core/json';
import { sheetItemValueChange } from '@/core/units';
import { accountRow, type StockLine } from '@/documents/rules';
import { boughtBottles } from '@/documents/testing';
import { editBody } from '../order/editOrder';
import { newOrderBody, newOrderRules } from '../order/newOrder';
import { returnBody, returnProblem, returnTotals } from '../purchaseReturn';
import { receiptBody, receiptRules } from '../receipt';
import { fromDraft, orderDraft, receiptDraft } from './drafts';
import type { PurchaseDocument, PurchaseHeader } from './purchaseDocument';
import { purchaseProblem } from './purchaseProblem';
import { purchaseTotals, quantityTotals, settledBy } from './purchaseTotals';
import { company, lookups, samplePurchase } from './samplePurchase';
import { fromStoredOrder, fromStoredReceipt, fromStoredReturn } from './storedPurchase';
import { supplierChosen } from './supplierChosen';

const header = (fields: PurchaseHeader) => ({ header: fields });
const settled = (document: PurchaseDocument, settlement: number) =>
  purchaseTotals(settledBy(document, settlement));

test('cash does not count while a document is to be paid first, and is there again afterwards', () => {
  const accounts = [accountRow({ accountId: 1, money: 60 }), accountRow({ accountId: 2, money: 40 })];
  const prepaid = settled(samplePurchase({ accounts }), 1);
  expect(prepaid.accounts).toMatchObject([{ accountId: 1, money: '' }]);
  expect(settled(settled(prepaid, 1), 2).accounts).toEqual(accounts);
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

test('cases at a price that has no end per bottle cost what was typed, also when fewer of them come', () => {
  const cases = sheetItemValueChange(boughtBottles(300, 0, { unitType: 1 }), '100', 'priceValue');
  const costOf = (...purchases: StockLine[]) =>
    purchaseTotals(samplePurchase({ purchases })).header.totalAmount;
  expect(costOf(cases)).toBe(2500);
  expect(costOf({ ...JSON.parse(toJson(cases)), basicNumber: 204 })).toBe(1700);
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

test('goods draw on a prepayment only while its own supplier is chosen, whenever they were picked', () => {
  const tied = (orientId: number) => boughtBottles(10, 10, { orientId, orientType: 1 });
  const plain = { ...boughtBottles(10, 10), goodsId: 1 };
  const purchases = [{ ...tied(5), goodsId: 1 }, plain, tied(6)];
  const returns = [{ ...tied(6), gift: 2 }];
  const gifts = [{ ...tied(5), gift: 1 }];
  const early = samplePurchase({
    header: { merchantId: undefined },
    prepayments: undefined,
    purchases,
    returns,
    gifts,
  });
  const bought = (order: PurchaseDocument, id: number, prepaidId: number) => {
    const prepayments = [{ companyOrientPayment: { id: prepaidId, type: 1, remainMoney: 60 } }];
    return purchaseTotals({ ...supplierChosen(order, { id }), account: {}, prepayments });
  };
  const sent = (order: PurchaseDocument) => {
    // Goods that are bought plainly now may stand beside the same goods.
    expect(purchaseProblem(order, newOrderRules, company, lookups)).toBeUndefined();
    const { orientMoney, itemVoList } = newOrderBody(order, lookups);
    return [orientMoney, ...itemVoList.map(({ orientId }) => orientId)];
  };
  const first = bought(early, 4, 5);
  const other = bought(first, 9, 6);
  expect(sent(first)).toEqual([60, 5, undefined, undefined, 6, 5]);
  expect(sent(other)).toEqual([60, undefined, undefined, 6, undefined, undefined]);
  const untold = { ...supplierChosen(first, { id: 9 }), account: {}, refused: { prepayments: true } };
  expect(sent(untold)).toEqual([0, undefined, undefined, undefined, undefined, undefined]);
  expect(bought(bought(other, 8, 7), 4, 5)).toEqual(first);
});

test('a new order takes nothing from the balances while its returns outweigh its goods', () => {
  const returns = [boughtBottles(15, 10, { gift: 2 })];
  const typed = { header: { fund: '999', fees: '20' } };
  const order = samplePurchase({ ...typed, returns });
  expect(purchaseProblem(order, newOrderRules, company, lookups)).toBeUndefined();
  expect(newOrderBody(order, lookups)).toMatchObject({ totalAmount: -50, fund: 0, fees: 0 });
  const due = purchaseTotals({ ...order, returns: [] });
  expect(newOrderBody(due, lookups)).toMatchObject({ totalAmount: 100, fund: '999', fees: '20' });
});

test('what was booked in cash stays when the document is to be paid first', () => {
  const rows = [{ accountId: 7, money: 40 }];
  const receipt = { merchantId: 4, financialStatus: 2, settlement: 2, businessAccounts: rows };
  const prepaid = settled(fromStoredReceipt(receipt), 1);
  const sent = receiptBody(prepaid, { id: 5, status: 2 }, lookups);
  expect(sent).toMatchObject({ settlement: '1', paidMoney: 40, businessAccountList: rows });
  const again = fromStoredReceipt({ ...receipt, settlement: 1 });
  expect(receiptBody(again, { id: 5, status: 2 }, lookups)).toMatchObject({ paidMoney: 40 });
  const open = settled(fromStoredReceipt({ ...receipt, financialStatus: 1 }), 1);
  const body = receiptBody(open, { id: 5, status: 2 }, lookups);
  expect(body).toMatchObject({ paidMoney: 0, businessAccountList: null });
});

test('who sees no prices counts goods, chooses their settlement and leaves all money as it was', () => {
  const money = { totalAmount: 100, orientMoney: 60, fund: 5, fees: 2, paidMoney: 40 };
  const cash = { businessAccounts: [{ accountId: 7, money: 40 }] };
  const items = [boughtBottles(10, 8, { orientId: 5 }), boughtBottles(5, 0, { price: null })];
  const opened = fromStoredReceipt({ merchantId: 4, settlement: 2, ...money, ...cash, items });
  const elsewhere = supplierChosen(opened, { id: 9 }, false);
  expect(elsewhere.header).toMatchObject({ orientMoney: 0, fund: 0, fees: 0 });
  const again = supplierChosen(elsewhere, { id: 4 }, false);
  const fewer = again.purchases.map((line) => ({ ...line, basicNumber: 4 }));
  const counted = quantityTotals(settledBy({ ...again, purchases: fewer }, 1));
  const rules = receiptRules(false);
  expect(purchaseProblem(counted, rules, company, lookups)).toBeUndefined();
  const { businessItemList, ...sent } = receiptBody(counted, { id: 5, status: 2 }, lookups);
  expect(sent).toMatchObject({ ...money, totalNumber: 8, businessAccountList: cash.businessAccounts });
  expect(businessItemList).toMatchObject([
    { price: 8, orientId: 5 },
    { price: null, gift: 0 },
  ]);
});

test('a stored return keeps its refunds, whatever settlement its record names', () => {
  const stored = { merchantId: 4, settlement: 1, businessAccountList: [{ accountId: 7, money: 40 }] };
  const opened = fromStoredReturn(stored);
  expect(returnBody(opened, { id: 5, status: 3 }, lookups)).toMatchObject({
    paidMoney: 40,
    businessAccountList: [{ accountId: 7, money: 40 }],
  });
});

test('a stored return that was refunded in full can be saved, though the price of a piece was rounded', () => {
  const businessItemList = [boughtBottles(1200, 8.3333, { produceDate: '2026-01-02', batch: 'A' })];
  const businessAccountList = [{ accountId: 7, money: 10000 }];
  const opened = fromStoredReturn({ totalAmount: 10000, businessItemList, businessAccountList });
  const noted = returnTotals({ ...opened, header: { ...opened.header, note: '已退回' } });
  expect(returnProblem(noted, company)).toBeUndefined();
  expect(noted.header.totalAmount).toBe(10000);
  expect(returnTotals({ ...opened, returns: [boughtBottles(600, 8)] }).header.totalAmount).toBe(4800);
});

test('a stored purchase keeps its sums until a line or the supplier changes, though its prepayment is used up', () => {
  const items = [boughtBottles(10, 10, { orientId: 5 })];
  const stored = { merchantId: 4, settlement: 2, totalAmount: 100, orientMoney: 30, financialStatus: 2 };
  // What is used up stands in its supplier's list no more.
  const opened = { ...fromStoredReceipt({ ...stored, items }), account: {}, prepayments: [] };
  const noted = purchaseTotals({ ...opened, header: { ...opened.header, note: '已到货' } });
  expect(noted.header).toMatchObject({ totalAmount: 100, orientMoney: 30, totalNumber: 10 });
  expect(noted.purchases).toMatchObject([{ orientId: 5 }]);
  expect(purchaseProblem(noted, receiptRules(true), company, lookups)).toBeUndefined();
  const more = purchaseTotals({ ...opened, purchases: [...opened.purchases, boughtBottles(18, 10)] });
  expect(more.header).toMatchObject({ totalAmount: 280, orientMoney: 0 });
  expect(purchaseTotals(supplierChosen(opened, { id: 9 })).header).toMatchObject({ orientMoney: 0 });
});

test.each([
  ['what its goods cost, when they were counted without prices', { totalAmount: 100 }, 40],
  ['the same once its money is booked', { totalAmount: 100, financialStatus: 2 }, 100],
  ['the same when only the price of a piece was rounded', { totalAmount: 10000 }, 10000],
])('a stored receipt costs %s', (_, stored, cost) => {
  const items = [cost === 10000 ? boughtBottles(1200, 8.3333) : boughtBottles(4, 10)];
  const { header } = purchaseTotals(fromStoredReceipt({ merchantId: 4, ...stored, items }));
  expect(header.totalAmount).toBe(cost);
});
