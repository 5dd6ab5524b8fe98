import { awaited, refusedChoices } from '@/core/choices';
import { bottles, plainCompany, sampleOrder } from '../../testing';
import { newOrderProblem, newOrderTotals, wrongInNewOrder } from './newOrder';
import type { SaleDocument } from './saleDocument';
import type { SaleLookups } from './saleHeader';

const order = (fields: Partial<SaleDocument> = {}) => newOrderTotals.total(sampleOrder(fields));
const paid = (money: number | string) => [{ key: 'a', accountId: 1, money }];
const wealthy = { leftMoney: 5000, leftCost: 5000, orderCostRadio: 0 };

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
    ['no price', { sales: sale({ saleUnitPrice: '' }) }, '溪水没有填写价格'],
    ['not pieces that cost less than a cent', { sales: sale({ saleUnitPrice: 20, price: 0 }) }, undefined],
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
    expect(newOrderProblem(order(fields), company, lists)?.text).toBe(words);
  });
});

test('an order that names a warehouse or a department waits for their lists, not for refused ones', () => {
  const header = { companyWorkerId: 3, warehouseId: 1, departId: 4 };
  const problem = (late: Partial<SaleLookups>) =>
    newOrderProblem(order({ header }), { ...plainCompany, saleDepartment: true }, { ...lists, ...late })
      ?.text;
  const waits = '数据还没有加载，请稍后再试！';
  expect([problem({ warehouses: awaited }), problem({ departments: awaited })]).toEqual([waits, waits]);
  expect(problem({ warehouses: refusedChoices('', () => undefined) })).toBeUndefined();
});

describe('money that stops a save', () => {
  const account = { leftMoney: 50, leftCost: 8, orderCostRadio: 10 };
  const typed = (money: object, fields: Partial<SaleDocument> = {}) => {
    const summed = order({ account, ...fields });
    return newOrderProblem({ ...summed, header: { ...summed.header, ...money } }, plainCompany, lists)?.text;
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
