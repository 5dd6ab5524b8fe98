import { balance, owedOf, saveDocument, sum } from '../../books';
import type { Context } from '../../handlers';
import { installationOf } from '../../installation';
import { areas } from '..';

const { company } = installationOf('money');
const user = company.users.find(({ workerId }) => workerId === 4);
const context = { company, user, signIn: () => undefined } as Context;
const send = (path: string, body: object) => areas[path]?.answer(body, context).code;

const customerId = 31;
const sell = (totalAmount: number) =>
  saveDocument(context, 'salesOutbound', { merchantId: customerId, warehouseId: 1, status: 4, totalAmount })
    .id;

const receive = (businessId: number, paidMoney: number, busiFees = 0) =>
  send('/payment/check', {
    type: 0,
    status: 2,
    partnerId: customerId,
    paymentItemList: [{ businessId, paidMoney, busiFees }],
  });

test('two receipts never settle more than a document is owed, nor with more fees than there are', () => {
  const id = sell(100.1);
  const another = sell(500);
  expect([receive(id, 60), receive(id, 60), receive(id, 40.1)]).toEqual([0, 1, 0]);
  expect(owedOf(company, id)).toBe(0);
  expect([receive(another, 0, 100), receive(another, 0, 100)]).toEqual([0, 1]);
});

test('a document stands in one statement, which can be changed until money came in on it', () => {
  const businessId = sell(100.1);
  const fees = balance(company, 'customerFees', customerId);
  const save = (id: number | null = null) =>
    send('/business/reconciliation/save', {
      id,
      customerId,
      status: 3,
      businessList: [{ businessId, fees: '10.05' }],
    });
  expect([save(), save()]).toEqual([0, 1]);
  const id = Number(company.documents.at(-1)?.id);
  expect(save(id)).toBe(0);
  expect(owedOf(company, id)).toBe(90.05);
  expect(balance(company, 'customerFees', customerId)).toBe(sum([fees, -10.05]));
  expect([receive(id, 50), save(id)]).toEqual([0, 1]);
});

test('displays are paid into the fees of who shows them, or from one of our accounts', () => {
  const distributor = Number(company.customers[16]?.id);
  const fees = balance(company, 'customerFees', distributor);
  const cash = balance(company, 'cash', 1);
  const book = (displayApplyId: number, way: object) =>
    send('/display/apply/distributor/cost/book', { displayApplyId, bookCost: 100, ...way });
  expect([book(5, { type: 3 }), book(5, { type: 3 })]).toEqual([0, 1]);
  expect(balance(company, 'customerFees', distributor)).toBe(sum([fees, 100]));
  send('/display/apply/distributor/audit/save', { displayApplyId: 2, ids: [20, 21], ok: 1 });
  expect(book(2, { type: 1, payAccountId: 1 })).toBe(0);
  expect(balance(company, 'cash', 1)).toBe(sum([cash, -100]));
});
