import { changeSettlement, emptySale, type SaleDocument, type SaleHeader } from '@/documents/rules';
import { bottles, cut, sampleOrder, underCut } from '@/documents/testing';
import { outboundTotals, quantityTotals, withBalances } from './salesOutbound';

const prepaidMoney = { id: 7, name: '预存', type: 4, orientType: 1, orientId: 70, orientMoney: 50 };
const prepaidGoods = { id: 8, name: '存货', type: 4, orientType: 2, orientId: 80 };
const fromMoney = { promotionId: 7, promotionType: 4, orientId: 70 };
const fromGoods = { promotionId: 8, promotionType: 4, orientId: 80 };
const promotions = [cut, prepaidMoney, prepaidGoods];

const sums: [string, Partial<SaleDocument>, SaleHeader][] = [
  ['under a cut', { sales: [bottles(3, 33.33, underCut)] }, { totalAmount: 99.99, fullCutAmount: 5 }],
  ['at the next range', { sales: [bottles(2, 50, underCut)] }, { totalAmount: 100, fullCutAmount: 15 }],
  ['in two ranges: the first', { sales: [bottles(16, 10, underCut)] }, { fullCutAmount: 15 }],
  ['beyond all ranges', { sales: [bottles(30, 10, underCut)] }, { fullCutAmount: 0 }],
  ['worth nothing', { sales: [bottles(2, 0, underCut)] }, { totalAmount: 0, fullCutAmount: 0 }],
  ['prepaid with more money than is left', { sales: [bottles(8, 10, fromMoney)] }, { orientMoney: 50 }],
  ['prepaid with enough money', { sales: [bottles(3, 10, fromMoney)] }, { orientMoney: 30 }],
  ['prepaid in goods', { sales: [bottles(8, 10, fromGoods)] }, { orientMoney: 80 }],
  [
    'with gifts, cents and parts of a bottle',
    { sales: [bottles(2.5, 3.333), bottles(0.1, 0.2)], gifts: [bottles(6, 0, { gift: 1 })] },
    { totalAmount: 8.35, totalNumber: 2.6, addProNumber: 6 },
  ],
  ['that come to half a cent', { sales: [bottles(1.5, 3.55)] }, { totalAmount: 5.33 }],
  ['without a line left', { sales: [], header: { totalAmount: 70 } }, { totalAmount: 0, totalNumber: 0 }],
];
test.each(sums)('goods %s', (_, fields, header) => {
  expect(outboundTotals.total({ ...emptySale(), promotions, ...fields }).header).toMatchObject(header);
});

test('whoever may not see prices changes quantities alone', () => {
  const header = { totalAmount: 70, fund: 12.5, fullCutAmount: 4 };
  const gifts = [bottles(2, 0, { gift: 1 })];
  const { total } = quantityTotals;
  expect(total(sampleOrder({ sales: [bottles(3, 10)], gifts, header })).header).toEqual({
    ...header,
    totalNumber: 3,
    addProNumber: 2,
  });
});

test('but a change to prepaid is paid without prices too, and can be taken back', () => {
  const account = { leftMoney: 500, leftCost: 0 };
  const unpaid = sampleOrder({ header: { totalAmount: 100 }, settlement: 1 });
  expect(withBalances(unpaid, account, quantityTotals).header.fund).toBeUndefined();
  expect(withBalances(unpaid, account, outboundTotals).header.fund).toBe(100);
  const accounts = [{ key: 'a', accountId: 1, money: 60 }];
  const stored = sampleOrder({ header: { totalAmount: 100, subCost: 10 }, account, accounts });
  const prepaid = changeSettlement(stored, 1, quantityTotals);
  expect(prepaid.header).toMatchObject({ fund: 100, subCost: 0 });
  expect(changeSettlement(prepaid, 2, quantityTotals)).toMatchObject({
    header: { fund: 0, subCost: 10 },
    accounts,
  });
});

describe('fund and fees', () => {
  const account = { leftMoney: 2000, leftCost: 30, orderCostRadio: 5 };
  const sales = [bottles(100, 10)];
  const prepaid = { sales, account, settlement: 1 };
  const typed = { fund: 100, fees: 20.129 };
  const cases: [string, boolean, Partial<SaleDocument>, SaleHeader][] = [
    ['as much as fees may pay, the rest from the fund', true, prepaid, { fees: 30, fund: 970 }],
    [
      'the fees up to their share',
      true,
      { ...prepaid, account: { ...account, leftCost: 100 } },
      { fees: 50, fund: 950 },
    ],
    [
      'the fund up to what it holds',
      true,
      { ...prepaid, account: { ...account, leftMoney: 500, leftCost: 100 } },
      { fees: 50, fund: 500 },
    ],
    [
      'a share in whole cents',
      true,
      { ...prepaid, sales: [bottles(1, 333.33)], account: { ...account, orderCostRadio: 3 } },
      { fees: 9.99, fund: 323.34 },
    ],
    [
      'as typed while lines are only changed',
      false,
      { ...prepaid, header: typed },
      { fund: 100, fees: 20.12 },
    ],
    [
      'as typed where nothing is prepaid',
      true,
      { sales, account, header: typed },
      { fund: 100, fees: 20.12 },
    ],
    [
      'of an order that kept thousandths in cents',
      false,
      { ...prepaid, sales: [bottles(1, 740.736)], header: { fund: 703.706, fees: 37.03 } },
      { totalAmount: 740.74, fund: 703.71, fees: 37.03 },
    ],
    [
      'of a booked document as they were',
      true,
      {
        ...prepaid,
        header: typed,
        stored: { header: { merchantId: 1, financialStatus: 3 }, promotionGifts: [], worth: '' },
      },
      { fund: 100 },
    ],
  ];
  test.each(cases)('%s', (_, demanded, fields, header) => {
    const document = { ...emptySale(), promotions: [], ...fields };
    expect(outboundTotals.total(document, demanded).header).toMatchObject(header);
  });

  test.each([
    ['prepaid, without its discount', 1, { subCost: 8 }, account, { subCost: 0, fees: 30, fund: 970 }],
    ['prepaid, already paid', 1, { fund: 5 }, account, { fund: 5 }],
    ['on delivery, with an empty fund', 2, typed, { leftMoney: 0, leftCost: 30 }, { fund: 0, fees: 20.12 }],
  ])('of a document that becomes one paid %s', (_, settlement, header, held, expected) => {
    const before = { ...sampleOrder({ sales, account: held, settlement: 3 - settlement }) };
    const open = outboundTotals.total({ ...before, header: { ...before.header, ...header } });
    const paid = { ...open, header: { ...open.header, ...header } };
    expect(changeSettlement(paid, settlement, outboundTotals).header).toMatchObject(expected);
  });
});
