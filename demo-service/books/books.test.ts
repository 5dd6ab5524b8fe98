import { sampleCompany } from '../sample';
import {
  type BookDocument,
  balance,
  customerAccount,
  deleteDocument,
  findDocument,
  type KindName,
  owedOf,
  post,
  prepaidOf,
  prepaidToSuppliers,
  removeDocument,
  saveDocument,
  settledOn,
  stockOf,
  storeDocument,
  supplierAccount,
  unpost,
} from '.';

const sample = sampleCompany();
const user = { realname: '赵敏' };
const [customer, supplier, goodsId, main, van] = [4, 2, 1, 1, 3];

const batches = [
  { goodsId, warehouseId: main, produceDate: '2026-02-01', batch: 'B', baseNumber: 20 },
  { goodsId, warehouseId: main, produceDate: '2026-01-01', batch: 'A', baseNumber: 10 },
];

function openBooks() {
  const stocked = batches.map((row, id) => ({ ...row, id, companyId: 1 }));
  const company = { ...sample, stock: stocked, documents: [], stockMovements: [], accountMovements: [] };
  const enter = (kind: KindName, header: object, basicNumber = 0) =>
    saveDocument(
      { company, user },
      kind,
      header,
      basicNumber ? [{ goodsId, goodsName: '水', basicNumber }] : undefined,
    );
  const stock = (warehouse: number) =>
    stockOf(company, new Set([goodsId]))
      .filter(({ warehouseId }) => warehouseId === warehouse)
      .reduce((sum, { baseNumber }) => sum + baseNumber, 0);
  const figures = () => ({
    main: stock(main),
    van: stock(van),
    customer: balance(company, 'customerDebt', customer),
    customerFund: balance(company, 'customerFund', customer),
    customerFees: balance(company, 'customerFees', customer),
    supplier: balance(company, 'supplierDebt', supplier),
    supplierFees: balance(company, 'supplierFees', supplier),
    cash: balance(company, 'cash', 1),
  });
  return { company, enter, figures };
}

type Figures = ReturnType<ReturnType<typeof openBooks>['figures']>;

const money = {
  totalAmount: 100,
  subCost: 10,
  fund: '20',
  fees: 5,
  businessAccountList: [{ accountId: 1, money: '30' }],
};
const sold = { merchantId: customer, warehouseId: main, ...money };
const bought = { merchantId: supplier, warehouseId: main, ...money, fund: 0 };

const cases: [KindName, object, number, Partial<Figures>][] = [
  ['salesOutbound', sold, 6, { main: -6, customer: 35, customerFund: -20, customerFees: -5, cash: 30 }],
  ['salesReturn', sold, 6, { main: 6, customer: -35, customerFund: 20, customerFees: 5, cash: -30 }],
  [
    'salesAdjustment',
    { merchantId: customer, totalAmount: -8, accountList: [{ accountId: 1, money: -3 }] },
    6,
    { customer: -5, cash: -3 },
  ],
  ['purchaseReceipt', bought, 6, { main: 6, supplier: 55, supplierFees: -5, cash: -30 }],
  ['purchaseReturn', bought, 6, { main: -6, supplier: -55, supplierFees: 5, cash: 30 }],
  ['transfer', { warehouseId1: main, warehouseId: van }, 6, { main: -6, van: 6 }],
  ['outbound', { warehouseId: main, subType: 3 }, 6, { main: -6 }],
  ['inbound', { warehouseId: van, subType: 8 }, 6, { van: 6 }],
  [
    'receipt',
    { partnerId: customer, paymentAccountList: [{ accountId: 1, money: 50 }] },
    0,
    { customerFund: 50, cash: 50 },
  ],
  ['expense', { customerId: customer, costMoney: 40 }, 0, { customerFees: 40 }],
];
const countingStates: Partial<Record<KindName, number>> = { receipt: 2, expense: 3 };

test.each(cases)('%s moves goods and money once, and gives them back', (kind, header, quantity, moved) => {
  const { company, enter, figures } = openBooks();
  const before = figures();
  const changes = () =>
    Object.fromEntries(
      Object.entries(figures())
        .map(([name, now]) => [name, Number((now - before[name as keyof Figures]).toFixed(4))])
        .filter(([, change]) => change),
    );
  const document = enter(kind, { ...header, status: 1 }, quantity);
  expect(changes()).toEqual({});
  enter(kind, { id: document.id, status: countingStates[kind] ?? 4 });
  expect(changes()).toEqual(moved);
  post(company, document);
  expect(changes()).toEqual(moved);
  unpost(company, document.id);
  expect(changes()).toEqual({});
});

test('goods without a date leave the oldest batches first, and keep them in another warehouse', () => {
  const { company, enter } = openBooks();
  enter('transfer', { warehouseId1: main, warehouseId: van, status: 4 }, 11);
  const [later, older] = batches;
  expect(stockOf(company)).toEqual([
    { ...later, baseNumber: 19 },
    { ...older, warehouseId: van },
    { ...later, warehouseId: van, baseNumber: 1 },
  ]);
});

test('an order holds the customer’s fund until its out-bound document is audited, then both are done', () => {
  const { company, enter } = openBooks();
  const left = () => customerAccount(company, customer).leftMoney;
  const before = Number(left());
  const order = enter('salesOrder', { ...sold, status: 2 }, 6);
  expect(left()).toBe(before - 20);
  const outbound = findDocument(company, Number(order.outboundId), 'salesOutbound');
  expect(outbound).toMatchObject({ status: 2, totalNumber: 6, type: 5, subType: 1 });

  enter('salesOrder', { id: order.id, fund: 10 }, 4);
  expect(outbound).toMatchObject({ fund: 10, totalNumber: 4 });
  enter('salesOutbound', { id: outbound?.id, status: 4 });
  // He paid 10 from the fund, and 45 are still open.
  expect(left()).toBe(before - 55);
  expect(order).toMatchObject({ status: 4, financialStatus: 3 });
  removeDocument(company, Number(order.outboundId));
  expect(order).toMatchObject({ status: 0, financialStatus: 1 });
  expect(removeDocument(company, order.id)).toBe(true);
  expect([company.documents, company.stockMovements, company.accountMovements]).toEqual([[], [], []]);
});

test('what an order takes back becomes a return', () => {
  const { company, enter } = openBooks();
  const line = { goodsId, goodsName: '水', basicNumber: 12, number: 1, reservedNumber5: 30 };
  const order = saveDocument({ company, user }, 'salesOrder', { ...sold, status: 2, totalAmount: 25 }, [
    line,
    { ...line, basicNumber: 2, number: 2, reservedNumber5: 2.5, gift: 2 },
  ]);
  const [outbound, back] = company.documents.slice(1) as BookDocument[];
  expect(outbound).toMatchObject({ id: order.outboundId, totalAmount: 30, totalNumber: 12, fund: 20 });
  expect(back).toMatchObject({ kind: 'salesReturn', totalAmount: 5, totalNumber: 2, fund: 0, status: 3 });
  enter('salesReturn', { id: back?.id, status: 4 });
  expect(order.status).toBe(2);
});

test('receipts and statements settle what documents are owed', () => {
  const { company, enter } = openBooks();
  const first = enter('salesOutbound', { ...sold, status: 4 }, 1);
  const second = enter('salesOutbound', { merchantId: customer, totalAmount: 50, status: 4 }, 1);
  const pay = (businessId: number, paidMoney: number, busiFund = 0) =>
    enter('receipt', {
      partnerId: customer,
      status: 2,
      paymentItemList: [{ businessId, paidMoney, busiFund }],
    });
  expect([owedOf(company, first.id), second.financialStatus]).toEqual([35, 1]);
  const receipt = pay(first.id, 30, 5);
  expect(first.financialStatus).toBe(4);
  expect(settledOn(company, first)).toEqual({ paidMoney: 60, fund: 25, fees: 5 });
  removeDocument(company, receipt.id);
  expect(first.financialStatus).toBe(3);

  const statement = enter('salesStatement', {
    customerId: customer,
    status: 3,
    discount: 5,
    businessList: [{ businessId: first.id }, { businessId: second.id, fund: 10 }],
  });
  expect([first, second, statement].map(({ id }) => owedOf(company, id))).toEqual([0, 0, 70]);
  pay(statement.id, 70);
  expect(statement.status).toBe(4);
});

test('a supplier’s account counts what purchases on their way will use', () => {
  const { company, enter } = openBooks();
  const before = supplierAccount(company, supplier);
  enter('purchaseOrder', { ...bought, status: 3 }, 6);
  expect(supplierAccount(company, supplier)).toEqual({ ...before, leftCost: Number(before.leftCost) - 5 });
});

test('sold lines draw on what their customer paid in advance, in money or in goods', () => {
  const { company, enter } = openBooks();
  const paid = { customerId: customer, status: 2 };
  const money = enter('preReceipt', { ...paid, type: 1, promotionId: 5, payMoney: '1000' });
  const goods = enter('preReceipt', { ...paid, type: 2, promotionId: 6, payMoney: 2500 });
  const left = () => prepaidOf(company).map((own) => own.left);
  expect(left()).toEqual([1100, 40]);
  const line = { goodsId, goodsName: '水', basicNumber: 10, price: 6 };
  const sale = { ...sold, status: 4, totalAmount: 120, orientMoney: 110 };
  saveDocument({ company, user }, 'salesOutbound', sale, [
    { ...line, orientId: money.id, orientType: 1 },
    { ...line, orientId: goods.id, orientType: 2 },
  ]);
  expect(left()).toEqual([1050, 30]);
  const prepaid = { merchantId: customer, status: 2, totalAmount: 60, orientMoney: 60 };
  const { id } = enter('salesOutbound', prepaid);
  const state = () => findDocument(company, id)?.financialStatus;
  expect(state()).toBe(1);
  enter('salesOutbound', { id, status: 4 });
  expect(state()).toBe(4);
});

test('bought lines draw on what their supplier was paid in advance', () => {
  const { company, enter, figures } = openBooks();
  const goods = { companyOrientPaymentGoodsList: [{ goodsId }] };
  const pay = (payMoney: number) =>
    enter('prePayment', { ...goods, status: 4, type: 1, payMoney, bonus: 10 }).id;
  const [large, small] = [pay(1000), pay(20)];
  const { supplier: debt } = figures();
  const line = { goodsId, goodsName: '水', basicNumber: 10, price: 6, orientType: 1 };
  const lines = [
    { ...line, orientId: large },
    { ...line, orientId: small },
  ];
  const receipt = { merchantId: supplier, warehouseId: main, status: 4, totalAmount: 120, orientMoney: 90 };
  saveDocument({ company, user }, 'purchaseReceipt', receipt, lines);
  // The small one is used up.
  expect(prepaidToSuppliers(company)).toEqual([{ id: large, type: 1, goodsIds: [goodsId], left: 950 }]);
  expect(figures().supplier).toBe(debt + 30);
});

test('the number of a deleted document is not given again', () => {
  const { company, enter } = openBooks();
  const { id, code } = enter('salesOutbound', sold, 6);
  removeDocument(company, id);
  expect(enter('salesOutbound', sold, 6).code).not.toBe(code);
});

test('what is audited can’t be changed, and what is settled can’t be deleted', () => {
  const { company, enter } = openBooks();
  const order = enter('salesOrder', { ...sold, status: 2 }, 6);
  const outbound = { id: Number(order.outboundId), status: 4 };
  const answers = (...calls: { code: number }[]) => calls.map(({ code }) => code);
  const store = () => storeDocument({ company, user }, 'salesOutbound', outbound);
  expect(answers(store(), store())).toEqual([0, 1]);
  const item = { businessId: outbound.id, paidMoney: 35 };
  const receipt = enter('receipt', { partnerId: customer, status: 2, paymentItemList: [item] });
  const remove = () => deleteDocument(company, 'salesOrder', order.id);
  expect(answers(remove(), deleteDocument(company, 'receipt', receipt.id), remove(), remove())).toEqual([
    1, 0, 0, 1,
  ]);
  expect(company.documents).toEqual([]);
});
