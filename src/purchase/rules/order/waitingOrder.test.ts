import { accountRow } from '@/documents/rules';
import { boughtBottles } from '@/documents/testing';
import type { PurchaseDocument } from '../document/purchaseDocument';
import { purchaseProblem } from '../document/purchaseProblem';
import { company, lookups, samplePurchase } from '../document/samplePurchase';
import { newOrderBody } from './newOrder';
import { waitingOrderRules, waitingOrderTotals } from './waitingOrder';

const strict = { produceEnable: 1, batchEnable: 1 };
const order = (fields: Partial<PurchaseDocument>) => waitingOrderTotals(samplePurchase(fields));
const made = (produceDate: string) => ({ purchases: [boughtBottles(1, 1, { produceDate })] });
/** Goods for 50 more go back than are bought. */
const returning = (money: number) => ({
  returns: [boughtBottles(15, 10, { gift: 2 })],
  accounts: [accountRow({ money })],
});
const prepaid = (fund: string, fees: string) => ({
  header: { settlement: 1, fund, fees, subCost: '10' },
  accounts: [],
});

test.each<[string, Partial<PurchaseDocument>, string | undefined]>([
  ['without date and batch', { purchases: [boughtBottles(1, 1, strict)] }, undefined],
  ['made in a thirteenth month', made('2023-13-01'), '溪水生产日期格式不正确'],
  ['made on no day', made('2023-02-00'), '溪水生产日期格式不正确'],
  ['made tomorrow', made('2026-03-11'), '溪水的生产日期不能大于今天！'],
  ['paid first', prepaid('60', '40'), undefined],
  [
    'paid first but for a discount from before',
    prepaid('60', '30'),
    '使用资金(60)+使用费用(30)不等于总金额(100)，不能提交！',
  ],
  ['paid back', returning(-50), undefined],
  ['paid back later', returning(0), undefined],
  ['paid back too much', returning(-60), '账户总额(-60)小于总金额(-50)，不能提交！'],
  [
    'without quantity and warehouse',
    { purchases: [boughtBottles('', 1)], header: { warehouseId: undefined } },
    '仓库不正确或者没有选择仓库',
  ],
])('an order %s', (_, fields, words) => {
  expect(purchaseProblem(order(fields), waitingOrderRules, company, lookups)?.text).toBe(words);
});

test('what was typed before the order was paid first is not stored', () => {
  const body = newOrderBody(order(prepaid('60', '40')), lookups);
  expect(body).toMatchObject({ subCost: 0, businessAccountList: null, paidMoney: 0 });
});
