import { emptySale, type SaleDocument, type SaleHeader } from '@/documents/rules';
import { bottles, plainCompany } from '@/documents/testing';
import { adjustmentBody } from './adjustmentBody';
import { adjustmentProblem } from './adjustmentProblem';
import { adjustmentTotals, openedAdjustment } from './salesAdjustment';

const lookups = {
  workers: [],
  warehouses: [],
  departments: [{ id: 7, name: '流通部' }],
  cashAccounts: [{ id: 1, shortName: '现金', accountName: '现金账户' }],
};

/** Ten bottles whose price moved so that the adjustment comes to `total`. */
function adjusted(total: number, header: Partial<SaleHeader> = {}, ...money: number[]): SaleDocument {
  return adjustmentTotals({
    ...emptySale(),
    customerId: 8,
    header: { merchantId: 8, companyWorkerId: 3, ...header },
    sales: [bottles(10, 100 + total / 10, { reservedNumber3: 100 })],
    accounts: money.map((amount, index) => ({ key: `a${index}`, accountId: 1, money: amount })),
  });
}

const of = (document: SaleDocument, company = plainCompany) =>
  adjustmentProblem(document, company, lookups)?.text;

test('the sums are not rounded, leave out gifts and lines without goods, and count an empty price 0', () => {
  const sales = [
    bottles(2, 8.0078125, { reservedNumber3: '10' }),
    bottles(3, '' as never, { reservedNumber3: 1 }),
    bottles(5, 0, { reservedNumber3: 9, gift: 1 }),
    bottles(5, 7, { goodsId: 0 }),
  ];
  expect(adjustmentTotals({ ...emptySale(), sales }).header).toMatchObject({
    totalNumber: 5,
    totalAmount: -6.984375,
  });
});

const booked = (total: number, before: number): SaleDocument => ({
  ...adjusted(total, { fund: 900 }),
  stored: { header: { financialStatus: 2, totalAmount: before }, promotionGifts: [], worth: '' },
});

const tooMuch = '收款账户总金额+资金上账+费用上账不能大于应收金额!';

test.each<[string, SaleDocument, string | undefined]>([
  ['a refund paid in every way', adjusted(-100, { subCost: -10, fund: -20, fees: -20 }, -50), undefined],
  [
    'a refund against money received',
    adjusted(-100, { subCost: -10, fund: -20, fees: -20 }, 50),
    '现金金额不能大于0，应和应收金额符号相同',
  ],
  ['a charge with money paid out', adjusted(100, {}, -5), '现金金额不能小于0，应和应收金额符号相同'],
  ['a discount the other way', adjusted(100, { subCost: -5 }), '优惠金额不能小于0，应和总差额符号相同'],
  ['a discount as large as the total', adjusted(100, { subCost: 100.00005 }), undefined],
  ['a larger discount', adjusted(100, { subCost: 100.001 }), '优惠金额不能大于总差额'],
  ['nothing to receive and a fund', adjusted(0, { fund: 5 }), '资金上账不能大于0，应和应收金额符号相同'],
  ['nothing to receive and a fund taken back', adjusted(0, { fund: -5 }), tooMuch],
  ['fees the other way', adjusted(50, { fees: -1 }), '费用上账不能小于0，应和应收金额符号相同'],
  ['more than is due', adjusted(100, { fund: 60 }, 41), tooMuch],
  ['a refund as it is shown, where it comes to parts of a cent', adjusted(-87.286, {}, -87.29), undefined],
  ['a refund of a cent too much', adjusted(-100, { fund: -50 }, -50.01), tooMuch],
  ['booked and less than a cent apart', booked(1000, 1000.009), undefined],
  [
    'booked and a cent apart',
    booked(1000, 1000.01),
    '单据已交帐,应收金额不能修改!当前应收金额为:(1000);修改前应收金额为:(1000.01)',
  ],
  ['no goods and no money', { ...adjusted(0), sales: [] }, undefined],
])('%s', (_, document, problem) => expect(of(document)).toBe(problem));

test('a bad line speaks instead of an account, the last of several', () => {
  const bad = adjusted(-100, {}, 50);
  const sales = [
    ...bad.sales,
    bottles(0, 1, { reservedNumber3: 1, goodsName: '酸奶' }),
    bottles(1, 1, { reservedNumber3: '', goodsName: '牛奶' }),
    bottles(1, 0, { reservedNumber3: '', gift: 1 }),
  ];
  expect(of({ ...bad, sales })).toBe('牛奶没有填写原售价');
  const without = (fields: object) => of({ ...adjusted(0), sales: [bottles(1, 1, fields)] });
  expect(without({ saleUnitPrice: '', reservedNumber3: 5 })).toBe('溪水没有填写现售价');
  expect(without({ reservedNumber3: 5, produceDate: '2027-01-01' })).toBeUndefined();
  expect(of({ ...bad, customerId: 0 })).toBe('请选择客户！');
  expect(of(bad, { ...plainCompany, saleDepartment: true })).toBe('请选择营销部门！');
});

test.each(['accountList', 'businessAccountList'])(
  'a stored adjustment is sent back whole, its accounts from %s',
  (list) => {
    const stored = {
      id: 90,
      merchantId: 8,
      companyWorkerId: 3,
      departId: 7,
      financialStatus: 1,
      note: '补差',
      [list]: [{ accountId: 44, accountName: '旧账户', money: -2 }],
      itemList: [
        {
          id: 901,
          goodsId: 4,
          goodsName: '溪水',
          unit: '瓶',
          basicUnit: '箱',
          gus: null,
          numberStr: '2箱',
          basicNumber: 24,
          number: 2,
          price: 1.9167,
          reservedNumber5: 23,
          reservedNumber3: 24,
        },
      ],
    };
    const opened = adjustmentTotals(openedAdjustment(stored));
    // The goods have lost the unit since: chosen again, it brings back what they were sold for.
    expect(opened.sales).toMatchObject([{ gus: [{ unitName: '瓶' }, { unitName: '箱', unitPrice: 24 }] }]);
    expect(adjustmentBody(opened, lookups, { status: 4, withDepartment: true })).toEqual({
      id: 90,
      status: 4,
      merchantId: 8,
      companyWorkerId: 3,
      departId: 7,
      departName: '流通部',
      totalAmount: -2,
      totalNumber: 24,
      paidMoney: -2,
      note: '补差',
      accountList: [{ accountId: 44, accountName: '旧账户', money: -2 }],
      itemList: [
        expect.objectContaining({
          id: 901,
          goodsId: 4,
          basicUnit: '箱',
          basicNumber: 24,
          number: 2,
          numberStr: '2箱',
          price: 1.9167,
          reservedNumber2: 2,
          reservedNumber5: 23,
          reservedNumber3: 24,
        }),
      ],
    });
  },
);
