import { awaited } from '@/core/choices';
import { type SaleDocument, type SaleHeader, withLateDepartment } from '@/documents/rules';
import { bottles, plainCompany } from '@/documents/testing';
import { linesToCheck, returnBody } from './returnBody';
import { returnProblem, unfinishedReturn, waitingReturnProblem } from './returnProblem';
import {
  emptyReturn,
  forReturningCustomer,
  openedReturn,
  returnTotals,
  withReturnsSalesman,
} from './salesReturn';

const lookups = {
  workers: [
    { id: 3, name: '李晓峰', salePartmentId: 7 },
    { id: 4, name: '张海涛' },
  ],
  warehouses: [
    { id: 5, name: '退货仓' },
    { id: 1, name: '主仓库' },
  ],
  departments: [{ id: 7, name: '流通部' }],
  cashAccounts: [{ id: 1, shortName: '现金', accountName: '现金账户' }],
};

const rows = (...money: (number | string)[]) =>
  money.map((amount, index) => ({ key: `a${index}`, accountId: 1, money: amount }));

/** 100 in goods: ten bottles. */
function returned(header: Partial<SaleHeader> = {}, fields: Partial<SaleDocument> = {}): SaleDocument {
  const start = emptyReturn();
  return returnTotals({
    ...start,
    customerId: 8,
    account: {},
    header: { ...start.header, merchantId: 8, companyWorkerId: 3, warehouseId: 1, ...header },
    sales: [bottles(10, 10)],
    accounts: rows(),
    ...fields,
  });
}

test('lines add up in basic units and in the price of the sale unit; money stays as it was typed', () => {
  const sales = [bottles(36, 10, { saleUnit: '箱', number: 3 }), bottles(1, 0.1234567)];
  const header = { fund: '-1', fees: '2.50', fullCutAmount: 4 };
  expect(returned(header, { sales }).header).toMatchObject({
    ...header,
    totalNumber: 37,
    totalAmount: 30.123457,
  });
});

const money = { subCost: 10, fund: 50, fees: 20 };
const booked = (net: number, header: Partial<SaleHeader> = {}) =>
  returned(header, {
    stored: { header: { financialStatus: 2, totalAmount: net }, promotionGifts: [], worth: '' },
  });

test.each<[string, SaleDocument, string | undefined]>([
  ['all of it settled', returned(money, { accounts: rows(20) }), undefined],
  [
    'more than all of it',
    returned(money, { accounts: rows(30) }),
    '账户总额(30)+资金上帐(50)+费用上帐(20)大于总金额(100)-优惠金额(10)，不能提交!',
  ],
  ['a cent too much', returned({ fund: 100.01 }), undefined],
  ['money that the customer paid', returned(money, { accounts: rows(20, -30) }), undefined],
  ['a discount above the total, by its size', returned({ subCost: 150, fund: 50 }), undefined],
  ['a fund below 0', returned({ fund: '-1' }), '资金上帐(-1)不能小于0!'],
  ['fees below 0', returned({ fees: -0.5 }), '费用上帐(-0.5)不能小于0!'],
  ['no goods', returned({}, { sales: [] }), '请选择产品！'],
  ['cash from nowhere', returned({}, { accounts: [{ key: 'a', money: '5' }] }), '请选择账户'],
  ['booked, the same net', booked(100, { fund: -5 }), undefined],
  ['booked, a cent apart', booked(100.01), undefined],
  ['booked, two cents apart', booked(100.02), '已收帐的单据，应收金额：100不等于修改前应收金额：100.02'],
])('money: %s', (_, document, problem) => expect(returnProblem(document)?.text).toBe(problem));

test.each([
  ['two batches', { batch: 'A' }, { batch: 'B' }, false],
  ['neither date nor batch', {}, { produceDate: null }, true],
  ['two promotions', { promotionId: 5 }, { promotionId: 6 }, true],
  ['an emptied date and none', { produceDate: '' }, {}, false],
])('the same goods with %s', (_, first, second, repeated) => {
  const sales = [first, second].map((fields) => bottles(1, 10, { goodsId: 9, ...fields }));
  const problem = repeated ? '退货商品:溪水有重复,请处理!' : undefined;
  expect(returnProblem(returned({}, { sales }))?.text).toBe(problem);
});

test('after the question the last bad line speaks, and a missing warehouse before it', () => {
  const sales = [
    bottles(0, 10),
    bottles(1, 0, { goodsName: '酸奶' }),
    bottles(1, 0, { gift: 1, saleUnitPrice: '' }),
  ];
  const finish = (header: Partial<SaleHeader>, company = plainCompany) =>
    unfinishedReturn(returned(header, { sales }), company, lookups)?.text;
  expect(finish({})).toBe('酸奶没有填写价格');
  expect(finish({ warehouseId: 9 })).toBe('仓库不正确或者没有选择仓库');
  expect(finish({ companyWorkerId: undefined })).toBe('请选择业务员');
  expect(finish({}, { ...plainCompany, saleDepartment: true })).toBe('请选择营销部门');
});

test('goods may come back before the day that is printed on them, but not without a price', () => {
  const finish = (fields: object) =>
    unfinishedReturn(returned({}, { sales: [bottles(1, 1, fields)] }), plainCompany, lookups)?.text;
  expect(finish({ produceDate: '2027-01-01' })).toBeUndefined();
  expect(finish({ saleUnitPrice: '' })).toBe('溪水没有填写价格');
});

test('a customer brings his salesman, his department and the first warehouse', () => {
  const user = { workerId: 4, realname: '张海涛', departId: 2 };
  const of = (workerId?: number) => {
    const document = returned({ reservedStr1: '破损变质' }, { saleStyle: 3 });
    const begun = forReturningCustomer(document, { id: 9 }, lookups.warehouses);
    return withReturnsSalesman(begun, { customer: { workerId } }, { workers: lookups.workers, user });
  };
  expect(of(3)).toMatchObject({
    saleStyle: 1,
    departmentLocked: true,
    header: { companyWorkerId: 3, departId: 7, warehouseId: 5, reservedStr1: '临期退货' },
  });
  expect(of(4)).toMatchObject({ departmentLocked: false, header: { companyWorkerId: 4, departId: 2 } });
  expect(of()).toMatchObject({ departmentLocked: false, header: { companyWorkerId: 4, departId: 2 } });
});

test('the salesman brings his department when the workers come after the customer', () => {
  const user = { workerId: 4, realname: '张海涛', departId: 2 };
  const begun = withReturnsSalesman(returned(), { customer: { workerId: 3 } }, { workers: awaited, user });
  expect(begun.header.departId).toBeUndefined();
  const arrived = withLateDepartment(begun, lookups.workers);
  expect(arrived).toMatchObject({ departmentLocked: true, header: { companyWorkerId: 3, departId: 7 } });
  const opened = openedReturn({ merchantId: 8, companyWorkerId: 3 }, false);
  expect(withLateDepartment(opened, lookups.workers)).toBe(opened);
});

const stored = {
  id: 70,
  merchantId: 8,
  merchantName: '阿娟便利店',
  companyWorkerId: 3,
  exPersonId: 99,
  exPerson: '老周',
  warehouseId: 1,
  saleStyle: 2,
  fund: 10.009,
  subCost: 4,
  businessAccountList: [{ accountId: 44, accountName: '旧账户', money: 6 }],
  saleBusinessItemVoList: [
    {
      id: 701,
      goodsId: 9,
      goodsName: '溪水',
      unit: '瓶',
      basicUnit: '箱',
      gus: null,
      giftFrom: 1,
      basicNumber: 24,
      number: 2,
      price: 2,
      reservedNumber5: 24,
    },
  ],
};

test('a stored return goes back with what left the lists, and a copy without the ids of its lines', () => {
  const opened = returnTotals(openedReturn(stored, false));
  const options = { id: 70, status: 0, withDepartment: false } as const;
  expect(returnBody(opened, lookups, options)).toMatchObject({
    id: 70,
    exPerson: '老周',
    totalAmount: 48,
    totalNumber: 24,
    fund: 10,
    paidMoney: 6,
    businessAccountList: [{ accountId: 44, accountName: '旧账户', money: 6 }],
    saleBusinessItemVoList: [{ id: 701, basicUnit: '箱', basicNumber: 24, number: 2, reservedNumber5: 24 }],
  });
  const copy = returnBody(returnTotals(openedReturn(stored, true)), lookups, { ...options, id: null });
  expect(copy.saleBusinessItemVoList[0]?.id).toBeUndefined();
  const [checked] = linesToCheck(returned({}, { sales: [bottles(1, 2, { batchEnable: 1 })] }));
  expect(checked).toMatchObject({ basicUnit: '瓶', reservedNumber5: 2, batchEnable: 1 });
  expect(checked).not.toHaveProperty('saleUnit');
});

test('a return that waits on the device says what it lacks; dates and batches are asked for when it is stored', () => {
  const company = { ...plainCompany, productionTime: true, batchEnable: true };
  const problem = (document: SaleDocument) => waitingReturnProblem(document, lookups, company)?.text;
  const strict = { produceEnable: 1, batchEnable: 1 };
  expect(problem(returned({}, { sales: [bottles(1, 10, strict)] }))).toBeUndefined();
  expect(problem(returned({}, { sales: [bottles(0.0009, 10)] }))).toBe('溪水没有填写数量');
  expect(problem(returned({ warehouseId: 9 }, { sales: [bottles(1, '' as unknown as number)] }))).toBe(
    '仓库不正确或者没有选择仓库',
  );
  expect(problem(returned({}, { sales: [] }))).toBe('请选择产品！');
});
