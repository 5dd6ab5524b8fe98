import { awaited, refusedChoices } from '@/core/choices';
import { bottles, plainCompany, sampleOrder } from '../../testing';
import { newOrderBody, newOrderProblem, newOrderTotals, wrongInNewOrder } from './newOrder';
import { checkTerms } from './saleCustomer';
import type { SaleDocument } from './saleDocument';
import { fromNewOrderDraft, newOrderDraft } from './saleDraft';
import { changeSettlement } from './saleFunds';
import type { SaleLookups } from './saleHeader';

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

test('a customer without promotions keeps the gifts of a continued draft', () => {
  const given = bottles(2, 0, { gift: 1, giftFrom: 0 });
  expect(order({ promotionGifts: [given] }).promotionGifts).toEqual([given]);
  const promotions = [{ id: 1, name: '满赠', type: 2 }];
  expect(order({ promotionGifts: [given], promotions }).promotionGifts).toEqual([]);
});

test.each<[string, Partial<SaleDocument>]>([
  ['a discount of 5', { header: { ...sampleOrder().header, subCost: 5 } }],
  ['cash of 5', { accounts: paid(5) }],
  ['a fund of 5', { settlement: 1, account: wealthy, header: { ...sampleOrder().header, fund: '5' } }],
])('an order of 4.995 shows 5 and takes %s', (_, fields) => {
  const shown = order({ sales: [bottles(1, 4.995)], ...fields });
  const typed = { ...shown, header: { ...shown.header, fund: fields.header?.fund } };
  const lists = { warehouses: [{ id: 1, name: '主仓库' }], departments: [] };
  expect(newOrderProblem(typed, plainCompany, lists)).toBeUndefined();
});

const terms = { account: undefined, promotions: undefined };
const refused = { account: true, promotions: true };
test.each<[string, Partial<SaleDocument>, boolean]>([
  ['answers on their way hold back every order', {}, true],
  ['refused ones none that does without them', { refused }, false],
  ['but one that is paid from the balances', { refused, settlement: 1 }, true],
  ['and one with goods of a promotion', { refused, sales: [bottles(1, 9, { promotionId: 5 })] }, true],
  ['or with prices to come', { refused, repricing: [7] }, true],
])('%s', (_, fields, held) => {
  const words = held ? '数据还没有加载，请稍后再试！' : undefined;
  expect(checkTerms(sampleOrder({ ...terms, ...fields }))).toBe(words);
});

test('a continued draft still waits for the prices of its customer', () => {
  const kept = JSON.parse(JSON.stringify(newOrderDraft(order({ repricing: [7] }))));
  expect(fromNewOrderDraft(kept, sampleOrder()).repricing).toEqual([7]);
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

test('a refused save marks every line that is wrong, not only the one that is named', () => {
  const same = { goodsId: 900 };
  const sales = [bottles(0, 1), bottles(1, 1, { produceDate: '2026-03-11' }), bottles(1, 1)];
  const returns = [bottles(1, 1, same), bottles(2, 1, same)];
  const wrong = wrongInNewOrder(order({ sales, returns }), plainCompany);
  expect([...sales, ...returns].map((line) => wrong.get(line))).toEqual([
    '没有填写数量',
    '生产日期不能大于今天！',
    undefined,
    '有重复,请处理!',
    '有重复,请处理!',
  ]);
});

const lists = { warehouses: [{ id: 1, name: '主仓库' }], departments: [] };

describe('what stops a save', () => {
  const sale = (fields: object) => [bottles(10, 10, fields)];
  const dated = { ...plainCompany, productionTime: true, batchEnable: true };
  const same = { goodsId: 900, goodsName: '牛奶' };
  const cases: [string, Partial<SaleDocument>, string | undefined, typeof dated?][] = [
    ['nothing', {}, undefined],
    ['no quantity', { sales: sale({ basicNumber: 0.00009 }) }, '溪水没有填写数量'],
    ['no price', { sales: sale({ price: '' }) }, '溪水没有填写价格'],
    ['a price of 0 on a return', { returns: [bottles(1, 0, { gift: 2 })] }, '溪水没有填写价格'],
    ['not a price of 0 on a gift', { gifts: [bottles(1, 0, { gift: 1, giftFrom: 1 })] }, undefined],
    ['no date where one is kept', { sales: sale({ produceEnable: 1 }) }, '溪水的生产日期不能为空', dated],
    ['not where the company keeps none', { sales: sale({ produceEnable: 1 }) }, undefined],
    ['month 13', { sales: sale({ produceDate: '2026-13-01' }) }, '溪水格式:2022-01-01'],
    ['a month of one digit', { sales: sale({ produceDate: '2026-1-01' }) }, '溪水格式:2022-01-01'],
    ['tomorrow', { sales: sale({ produceDate: '2026-03-11' }) }, '溪水的生产日期不能大于今天！'],
    ['not today', { sales: sale({ produceDate: '2026-03-10' }) }, undefined],
    ['no batch where one is kept', { sales: sale({ batchEnable: 1 }) }, '溪水没有填写批次', dated],
    [
      'of two bad lines the later speaks',
      { sales: [bottles(0, 1), bottles(0, 1, { goodsName: '牛奶' })] },
      '牛奶没有填写数量',
    ],
    ['promotions that have not come', { promotions: undefined }, '数据还没有加载，请稍后再试！'],
    ['balances that have not come', { account: undefined }, '数据还没有加载，请稍后再试！'],
    ['the header speaks after the lines', { sales: sale({ price: 0 }), customerId: 0 }, '请先选择客户'],
    ['no warehouse', { header: { companyWorkerId: 3 } }, '仓库不正确或者没有选择仓库'],
    [
      'a warehouse that is gone',
      { header: { companyWorkerId: 3, warehouseId: 9 } },
      '仓库不正确或者没有选择仓库',
    ],
    [
      'no department where the company has them',
      { header: { companyWorkerId: 3, warehouseId: 1 } },
      '请选择营销部门',
      { ...plainCompany, saleDepartment: true },
    ],
    [
      'goods twice, whatever their batch',
      { sales: [bottles(1, 1, { ...same, batch: 'A' }), bottles(1, 1, { ...same, batch: 'B' })] },
      '销售商品:牛奶有重复,请处理!',
    ],
    [
      'not goods sold and returned',
      { sales: [bottles(9, 1, same)], returns: [bottles(1, 1, { ...same, gift: 2 })] },
      undefined,
    ],
    [
      'a promotion’s gift that repeats one by hand',
      {
        gifts: [bottles(1, 0, { ...same, gift: 1 })],
        promotionGifts: [bottles(1, 0, { ...same, gift: 1, giftFrom: 0 })],
      },
      '赠送商品:牛奶有重复,请处理!',
    ],
    [
      'not two equal gifts of promotions',
      { promotionGifts: [1, 2].map(() => bottles(1, 0, { ...same, gift: 1, giftFrom: 0 })) },
      undefined,
    ],
    [
      'gifts alone',
      { sales: [], gifts: [bottles(1, 0, { gift: 1 })] },
      '有销售商品才能添加赠品，请添加销售商品',
    ],
  ];
  test.each(cases)('%s', (_, fields, words, company = plainCompany) => {
    expect(newOrderProblem(order(fields), company, lists)).toBe(words);
  });
});

test('an order that names a warehouse or a department waits for their lists, not for refused ones', () => {
  const header = { companyWorkerId: 3, warehouseId: 1, departId: 4 };
  const problem = (late: Partial<SaleLookups>) =>
    newOrderProblem(order({ header }), { ...plainCompany, saleDepartment: true }, { ...lists, ...late });
  const waits = '数据还没有加载，请稍后再试！';
  expect([problem({ warehouses: awaited }), problem({ departments: awaited })]).toEqual([waits, waits]);
  expect(problem({ warehouses: refusedChoices('', () => undefined) })).toBeUndefined();
});

describe('money that stops a save', () => {
  const account = { leftMoney: 50, leftCost: 8, orderCostRadio: 10 };
  const typed = (money: object, fields: Partial<SaleDocument> = {}) => {
    const summed = order({ account, ...fields });
    return newOrderProblem({ ...summed, header: { ...summed.header, ...money } }, plainCompany, lists);
  };
  const more = { returns: [bottles(20, 10, { gift: 2 })] };
  const cases: [string, string | undefined, object, Partial<SaleDocument>?][] = [
    ['a negative fund', '使用资金(-1)不能小于0', { fund: '-1' }],
    ['more fund than there is', '使用资金(50.5)不能大于可用资金(50)', { fund: '50.50' }],
    [
      'the fund speaks before a missing customer',
      '使用资金(51)不能大于可用资金(50)',
      { fund: 51 },
      { customerId: 0 },
    ],
    ['more fees than there are', '使用费用(9)不能大于可用费用(8)', { fees: 9 }],
    [
      'more fees than their share',
      '使用费用(9)不能大于(8)：(总金额(100)-满减金额(15)-定向折扣(5))的10%',
      { fees: 9, fullCutAmount: 15, orientMoney: 5 },
      { account: { ...account, leftCost: 20 } },
    ],
    [
      'a prepaid order not paid exactly',
      '使用资金(50)+使用费用(8)不等于总金额(100)，不能提交！',
      { fund: 50, fees: 8 },
      { settlement: 1 },
    ],
    [
      'more received than owed',
      '账户总额(60)+使用资金(40)+使用费用(0)大于总金额(100)-优惠金额(0.5)，不能提交！',
      { fund: 40, subCost: '0.5' },
      { accounts: paid('60') },
    ],
    ['money without an account', '请选择账户', {}, { accounts: [{ key: 'a', money: 5 }] }],
    ['not exactly what is owed', undefined, { fund: 40 }, { accounts: paid('60') }],
    ['money received for returns', '账户总额大于0，不能提交！', {}, { ...more, accounts: paid(50) }],
    ['not a refund', undefined, {}, { ...more, accounts: paid(-100) }],
    [
      'a refund of more than came back',
      '账户总额(-101)大于总金额(-100)-优惠金额(0)，不能提交！',
      {},
      { ...more, accounts: paid(-101) },
    ],
  ];
  test.each(cases)('%s', (_, words, money, fields = {}) => {
    expect(typed(money, fields)).toBe(words);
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
