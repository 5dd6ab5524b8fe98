import { bottles, cut, plainCompany, sampleOrder, underCut } from '../../testing';
import { newOrderBody, newOrderTotals } from './newOrder';
import { checkTerms, forCustomer } from './saleCustomer';
import type { SaleDocument } from './saleDocument';
import { fromNewOrderDraft, newOrderDraft } from './saleDraft';
import { changeSettlement } from './saleFunds';

const order = (fields: Partial<SaleDocument> = {}) => newOrderTotals.total(sampleOrder(fields));
const paid = (money: number | string) => [{ key: 'a', accountId: 1, money }];
const wealthy = { leftMoney: 5000, leftCost: 5000, orderCostRadio: 0 };

test('the header adds up sales, returns and gifts by hand', () => {
  const { header } = order({
    sales: [bottles(10, 10), bottles(5, 3.3333)],
    returns: [bottles(2, 8, { gift: 2 })],
    gifts: [bottles(3, 0, { gift: 1, giftFrom: 1 })],
  });
  expect(header).toMatchObject({
    saleNumber: 15,
    saleAmount: 116.6665,
    addReturnProNumber: 2,
    backPrice: 16,
    addProNumber: 3,
    totalAmount: 100.6665,
    totalNumber: 20,
  });
});

test('of two ranges of a promotion that match, the last one holds', () => {
  const { header } = order({
    sales: [bottles(3, 53.33333, underCut)],
    returns: [bottles(1, 10, { gift: 2 })],
    promotions: [cut],
  });
  expect(header).toMatchObject({ totalAmount: 150, saleAmount: 160, fullCutAmount: 20, totalNumber: 4 });
});

test('gifts come with the goods of their promotion; fund and batches wait for a count that is typed anew', () => {
  const gifts = {
    id: 6,
    name: '满赠',
    type: 2,
    ranges: [{ id: 9, minValue: 20, maxValue: 1000 }],
    giftList: [{ rangeId: 9, goodsId: 3, goodsName: '杯', number: 1, unit: '个' }],
  };
  const sell = (count: number | string, before: SaleDocument) => {
    const sales = [bottles(0, 10, { promotionId: 6, promotionType: 2, basicNumber: count, number: count })];
    return newOrderTotals.total({ ...before, sales });
  };
  const first = sell(12, sampleOrder({ promotions: [gifts], header: { fund: '50' } }));
  expect(first.promotionGifts).toMatchObject([{ goodsName: '杯', note: '满赠' }]);
  const typed = { ...first, promotionGifts: first.promotionGifts.map((gift) => ({ ...gift, batch: 'B7' })) };
  const emptied = sell('', typed);
  expect(emptied).toMatchObject({ header: { fund: 0 }, promotionGifts: [] });
  const kept = JSON.parse(JSON.stringify(newOrderDraft(emptied)));
  const continued = { ...fromNewOrderDraft(kept, sampleOrder()), promotions: [gifts] };
  for (const order of [emptied, continued])
    expect(sell(15, sell(1, order))).toMatchObject({
      header: { fund: 50 },
      promotionGifts: [{ batch: 'B7' }],
    });
});

describe('prepaid orders propose fund and fees', () => {
  const proposal = (amount: number, account: SaleDocument['account']) => {
    const { fund, fees } = order({ sales: [bottles(1, amount)], settlement: 1, account }).header;
    return { fund, fees };
  };
  test.each([
    [
      'the fee share is cut, not rounded',
      740.736,
      { leftMoney: 5000, leftCost: 99, orderCostRadio: 5 },
      703.706,
      37.03,
    ],
    ['5 % of 20.2 is a whole 1.01', 20.2, { leftMoney: 99, leftCost: 99, orderCostRadio: 5 }, 19.19, 1.01],
    ['fees stop at what is left', 1000, { leftMoney: 5000, leftCost: 30, orderCostRadio: 5 }, 970, 30],
    ['no fees left', 1000, { leftMoney: 5000, leftCost: 0, orderCostRadio: 5 }, 1000, 0],
    ['the fund stops at what is left', 1000, { leftMoney: 500, leftCost: 0, orderCostRadio: 5 }, 500, 0],
    ['a debt is no fund', 1000, { leftMoney: -20, leftCost: 0, orderCostRadio: 5 }, 0, 0],
    ['nothing before the account is known', 1000, undefined, 0, 0],
  ])('%s', (_, amount, account, fund, fees) => {
    expect(proposal(amount, account)).toEqual({ fund, fees });
  });
});

test.each([
  ['typed fund and fees stay', 2, { leftMoney: 10, leftCost: 10 }, [bottles(10, 10)], 20, 5],
  ['without a fund left nothing can be used', 2, { leftMoney: 0, leftCost: 10 }, [bottles(10, 10)], 0, 5],
  ['an order worth nothing uses nothing', 2, { leftMoney: 10, leftCost: 10 }, [], 0, 0],
  ['what an unknown account allows is not judged yet', 2, {}, [bottles(10, 10)], 20, 5],
])('other orders: %s', (_, settlement, account, sales, fund, fees) => {
  const header = { ...sampleOrder().header, fund: '20', fees: '5' };
  expect(order({ header, settlement, account, sales }).header).toMatchObject({ fund, fees });
});

describe('a change to prepaid', () => {
  test('takes the discount away and proposes', () => {
    const changed = changeSettlement(
      order({ header: { subCost: '7' }, account: wealthy }),
      1,
      newOrderTotals,
    );
    expect(changed.header).toMatchObject({ subCost: 0, fund: 100, fees: 0 });
  });
  test('takes the cash away that was typed before', () => {
    const changed = changeSettlement(order({ accounts: paid('40'), account: wealthy }), 1, newOrderTotals);
    expect(changed).toMatchObject({ header: { fund: 100 }, accounts: [{ accountId: 1, money: '' }] });
  });
  test('leaves fund and fees that are already used', () => {
    const used = order({ header: { subCost: '7', fund: '20' }, account: wealthy });
    expect(changeSettlement(used, 1, newOrderTotals).header).toMatchObject({ subCost: 0, fund: 20 });
  });
  test('drops the returns and proposes for what is left', () => {
    const changed = changeSettlement(
      order({ returns: [bottles(1, 30)], account: wealthy }),
      1,
      newOrderTotals,
    );
    expect(changed.returns).toEqual([]);
    expect(changed.header).toMatchObject({ totalAmount: 100, fund: 100 });
  });
});

describe('a change to prepaid that is taken back', () => {
  const open = order({ header: { subCost: '7' }, accounts: paid('40'), account: wealthy });
  const prepaid = changeSettlement(open, 1, newOrderTotals);
  const cases: [string, SaleDocument, object][] = [
    ['brings back cash and discount, and leaves no fund that nobody typed', prepaid, { fund: 0 }],
    ['keeps a fund that was typed', { ...prepaid, header: { ...prepaid.header, fund: '30' } }, { fund: 30 }],
    ['was chosen twice', changeSettlement(prepaid, 1, newOrderTotals), { fund: 0 }],
    ['was sold more meanwhile', newOrderTotals.total({ ...prepaid, sales: [bottles(20, 10)] }), { fund: 0 }],
  ];
  test.each(cases)('%s', (_, document, funds) => {
    const back = changeSettlement(document, 2, newOrderTotals);
    expect(back).toMatchObject({ header: { subCost: '7', fees: 0, ...funds }, accounts: paid('40') });
  });
  test('pays nothing while nothing is due, and afterwards with the fund that was typed', () => {
    const typed = { ...open, header: { ...open.header, fund: '30' } };
    const empty = (order: SaleDocument) => newOrderTotals.total({ ...order, sales: [] });
    const settled = (order: SaleDocument, to: number) => changeSettlement(order, to, newOrderTotals);
    for (const idle of [settled(empty(typed), 1), empty(settled(typed, 1))]) {
      const back = settled(idle, 2);
      expect([idle, back].map(({ header }) => header.fund)).toEqual([0, 0]);
      expect(newOrderTotals.total({ ...back, sales: open.sales }).header.fund).toBe(30);
    }
  });
  test('gives the next customer no fund of the last one', () => {
    const typed = { ...open, header: { ...open.header, fund: 25 } };
    const other = forCustomer(changeSettlement(typed, 1, newOrderTotals), { id: 9, name: '千禧便利店' });
    const paying = changeSettlement({ ...other, account: wealthy }, 1, newOrderTotals);
    expect(changeSettlement(paying, 2, newOrderTotals).header.fund).toBe(0);
  });
  test('gives a stored order its fund again once it is back with its own customer', () => {
    const stored = { header: { merchantId: 4, fund: '25' }, promotionGifts: [], worth: '' };
    const typed = { ...open, stored, customerId: 4, header: { ...open.header, fund: 25 } };
    const funds = (...to: [customer: number, settlement: number][]) =>
      to.reduce<SaleDocument>(
        (old, [id, settlement]) =>
          changeSettlement(
            { ...forCustomer(old, { id, name: '' }), account: wealthy },
            settlement,
            newOrderTotals,
          ),
        typed,
      ).header.fund;
    expect(funds([9, 2])).toBe(0);
    expect(funds([9, 2], [4, 2])).toBe(25);
    expect(funds([9, 1], [4, 3])).toBe(25);
    // Prepaid, it is paid in full.
    expect(funds([9, 2], [4, 1])).toBe(funds([9, 1]));
    expect(funds([9, 2], [4, 1], [4, 2])).toBe(25);
  });
  test('brings back the cash and discount that were typed while the terms of its own customer came', () => {
    const stored = { header: { merchantId: 4, fund: '25' }, promotionGifts: [], worth: '' };
    const back = forCustomer({ ...open, stored, customerId: 9 }, { id: 4, name: '' });
    const header = { ...back.header, subCost: '9' };
    const typed = { ...back, header, accounts: paid('60'), account: wealthy };
    const paying = changeSettlement(typed, 1, newOrderTotals);
    const taken = { header: { subCost: '9', fund: 25 }, accounts: paid('60') };
    expect(changeSettlement(paying, 2, newOrderTotals)).toMatchObject(taken);
    // Its goods may have been taken out meanwhile: nothing is proposed then.
    const empty = changeSettlement(newOrderTotals.total({ ...typed, sales: [] }), 1, newOrderTotals);
    const refilled = { ...changeSettlement(empty, 2, newOrderTotals), sales: typed.sales };
    expect(newOrderTotals.total(refilled)).toMatchObject(taken);
  });
  test('leaves the cash account that was proposed meanwhile', () => {
    const early = order({ accounts: [{ key: 'a', money: '' }], account: wealthy });
    const proposed = { ...changeSettlement(early, 1, newOrderTotals), accounts: paid('') };
    expect(changeSettlement(proposed, 2, newOrderTotals).accounts).toEqual(paid(''));
  });
  test('also after the client was closed in between', () => {
    const kept = JSON.parse(JSON.stringify(newOrderDraft(prepaid)));
    const continued = fromNewOrderDraft(kept, sampleOrder());
    expect(changeSettlement(continued, 3, newOrderTotals).accounts).toEqual(paid('40'));
  });
});

test('a customer without promotions keeps the gifts of a continued draft', () => {
  const given = bottles(2, 0, { gift: 1, giftFrom: 0 });
  expect(order({ promotionGifts: [given] }).promotionGifts).toEqual([given]);
  const promotions = [{ id: 1, name: '满赠', type: 2 }];
  expect(order({ promotionGifts: [given], promotions }).promotionGifts).toEqual([]);
});

const terms = { account: undefined, promotions: undefined };
const refused = { account: true, promotions: true };
test.each<[string, Partial<SaleDocument>, boolean]>([
  ['answers on their way hold back every order', {}, true],
  ['refused ones none that does without them', { refused }, false],
  ['but one that is paid from the balances', { refused, settlement: 1 }, true],
  [
    'or was until its own customer was chosen again',
    { refused, paidBefore: { accounts: [], fund: 25 } },
    true,
  ],
  ['and one with goods of a promotion', { refused, sales: [bottles(1, 9, { promotionId: 5 })] }, true],
  ['or with prices to come', { refused, repricing: [7] }, true],
])('%s', (_, fields, held) => {
  const words = held ? '数据还没有加载，请稍后再试！' : undefined;
  expect(checkTerms(sampleOrder({ ...terms, ...fields }))).toBe(words);
});

test('a continued draft still waits for the prices and the terms of its customer', () => {
  const chosen = forCustomer(order({ repricing: [7] }), { id: 9, name: '千禧便利店' });
  const continued = (draft: SaleDocument, order = sampleOrder()) =>
    fromNewOrderDraft(JSON.parse(JSON.stringify(newOrderDraft(draft))), order);
  const chosenWith = { settlement: 2, companyWorkerId: 3 };
  expect(continued(chosen)).toMatchObject({ repricing: [7], chosenWith });
  expect(continued(chosen, { ...sampleOrder(), customerId: 9 }).account).toBeUndefined();
  // Once they have come, the order holds what the user made of them.
  expect(continued({ ...chosen, account: wealthy }).chosenWith).toBeUndefined();
});

test('sums are sent without the noise of binary fractions', () => {
  const accounts = [5.1, 5.2, 5.12].map((money) => ({ key: `${money}`, accountId: 1, money }));
  const sales = [bottles(0.1, 1), bottles(0.2, 1), bottles(3, 5.14)];
  const none = { workers: [], warehouses: [], departments: [], cashAccounts: [] };
  expect(newOrderBody(order({ sales, accounts }), none, plainCompany)).toMatchObject({
    totalAmount: 15.72,
    totalNumber: 3.3,
    paidMoney: 15.42,
  });
});

test('what is sent: lines by their sale unit, accounts with an amount, no screen fields', () => {
  const lookups = {
    workers: [{ id: 3, name: '王芳' }],
    warehouses: [{ id: 1, name: '总仓' }],
    departments: [],
    cashAccounts: [{ id: 1, shortName: '现金', accountName: '现金账户' }],
  };
  const filled = order({
    sales: [bottles(24, 24, { saleUnit: '箱', number: 2, price: 2, note: '特价促销' })],
    accounts: [...paid('10'), { key: 'b', money: 0 }, { key: 'c', money: '' }],
  });
  const body = newOrderBody(filled, lookups, plainCompany);
  expect(body).toMatchObject({
    id: null,
    status: 2,
    merchantId: 8,
    warehouseName: '总仓',
    invoice: 2,
    paidMoney: 10,
    totalAmount: 48,
    totalNumber: 24,
    businessAccountList: [{ money: '10', accountId: 1, accountName: '现金账户' }],
  });
  expect(body).not.toHaveProperty('departId');
  expect(body.itemVoList).toEqual([
    {
      goodsId: expect.any(Number),
      goodsName: '溪水',
      unit: '瓶',
      basicUnit: '箱',
      reservedNumber5: 24,
      price: 2,
      basicNumber: 24,
      number: 2,
      gift: 0,
      note: '特价促销',
    },
  ]);
  const prepaid = newOrderBody(changeSettlement(filled, 1, newOrderTotals), lookups, plainCompany);
  expect(prepaid).toMatchObject({ businessAccountList: [], paidMoney: 0, subCost: 0 });
});

test('an order that goes on names who ships its goods, whether the workers have come or he has left them', () => {
  const lists = { workers: [], warehouses: [], departments: [], cashAccounts: [] };
  const header = { ...sampleOrder().header, exPersonId: 3, exPerson: '王芳' };
  const kept = JSON.parse(JSON.stringify(newOrderDraft(order({ header }))));
  const sent = (workers: { id: number; name: string }[]) =>
    newOrderBody(fromNewOrderDraft(kept, sampleOrder()), { ...lists, workers }, plainCompany);
  expect(sent([])).toMatchObject({ exPersonId: 3, exPerson: '王芳' });
  expect(sent([{ id: 4, name: '张海涛' }])).toMatchObject({ exPersonId: 3, exPerson: '王芳' });
  expect(sent([{ id: 3, name: '王芳芳' }])).toMatchObject({ exPerson: '王芳芳' });
});
