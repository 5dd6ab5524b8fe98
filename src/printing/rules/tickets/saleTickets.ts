/*
 * Describes the tickets for sales orders, out-bound sales, sales returns and price adjustments,
 * each as a set of functions that `buildTicket` calls in printing order. Small helpers build the
 * pairs and columns that several kinds share, and the offline sales tickets reuse the money lines
 * as well. Titles and sums come from the record, while section totals are added up from the lines.
 * Two elements in a pair share one printed line, at the left and the right margin, which is why
 * many labels are already joined with their values.
 */
import { cgjsfsTP, getTypeName, saleStyleTP } from '@/core/dictionaries';
import { exact, numberOf } from '@/core/numbers';
import { getPromotionNote } from '@/documents/rules';
import type { Pair, TicketKind, TicketSection } from './buildTicket';
import type {
  AdjustmentLine,
  AdjustmentRecord,
  SaleOrderRecord,
  SaleOutLine,
  SaleOutRecord,
  SaleReturnRecord,
  TicketLine,
} from './records';
import {
  filled,
  filledPair,
  fiveHeads,
  less,
  money,
  nameAndNorms,
  nameWithNorms,
  pricePer,
  saleAmount,
  saleQuantity,
  soldBoxes,
  sumOf,
} from './ticketTexts';

/**
 * Reads only the two contact fields that all these records have, so out-bound, return and
 * adjustment records fit too.
 */
const worker = (record: SaleOrderRecord): Pair => [
  `业务员:${record.companyWorker ?? ''}`,
  `电话:${record.companyPhone ?? ''}`,
];

const priceAndAmount = (line: TicketLine) => [
  pricePer(line.reservedNumber5, line.basicUnit),
  money(saleAmount(line)),
];

/**
 * `name` chooses how a missing `norms` looks: `nameWithNorms` leaves empty brackets, as in 雪碧(),
 * and `nameAndNorms` drops them. The settings reach `saleQuantity`, which splits the quantity into
 * units or leaves it as entered.
 */
const saleRow =
  (tag: string, name: (line: TicketLine) => string): TicketSection<TicketLine>['rows'] =>
  (line, number, settings) => [
    [`${number}${tag}${name(line)}`, line.barcode, saleQuantity(line, settings), ...priceAndAmount(line)],
  ];

const soldTotal = (lines: readonly TicketLine[]): Pair[] => [
  [`总箱数:${soldBoxes(lines)}`, `总金额:${sumOf(lines, saleAmount)}元`],
];

/**
 * Two filled amounts share a line, a single one stands at the right margin, and with none there is
 * no line. The funds below follow the same rule.
 */
export const discounts = ({ fullCutAmount, orientMoney }: SaleOrderRecord): Pair[] =>
  filledPair(filled('活动优惠:', fullCutAmount), filled('定向折扣:', orientMoney));

export const usedFunds = ({ fund, fees }: SaleOrderRecord): Pair[] =>
  filledPair(filled('使用资金:', fund), filled('使用费用:', fees));

/**
 * The same two fields as in `usedFunds`, under labels for money put into the partner's account
 * instead of taken from it.
 */
export const bookedFunds = ({ fund, fees }: SaleReturnRecord): Pair[] =>
  filledPair(filled('上账资金:', fund), filled('上账费用:', fees));

/**
 * Repeats the record's own total, dues and payments without recalculating them from the lines, so
 * these lines print even when the lines fail. Only the debt is computed, and it may be negative:
 * 58.5 - 60 = -1.5.
 */
export const saleOrderMoney = (record: SaleOrderRecord): Pair[] => [
  [`总金额:${money(record.totalAmount)}元`, filled('优惠:', record.subCost)],
  ...discounts(record),
  ...usedFunds(record),
  [`应收款:${money(record.totalDues)}`, `已收款:${money(record.totalPaid)}`],
  ['本单欠款:', money(less(record.totalDues, record.totalPaid))],
];

export const saleOrder: TicketKind<SaleOrderRecord, TicketLine> = {
  // With `||` an empty name also falls back to the kind's title; `??` would print an empty title.
  title: ({ merchantName }) => merchantName || '销售订单',
  lines: ({ itemVoList }) => itemVoList,
  // The first text that is not empty wins: department note, print title, company name.
  header: (record, { printedAt }) => [
    ['公司名:', record.saleDepartNote || record.printTitle || record.companyName || ''],
    ['单号:', record.code ?? ''],
    worker(record),
    ['时间:', printedAt],
  ],
  heads: fiveHeads,
  sections: [
    {
      gift: 0,
      rows: saleRow('[销]', nameAndNorms),
      total: soldTotal,
    },
    {
      gift: 2,
      rows: saleRow('[退]', nameWithNorms),
      // Quantities of returned goods are positive, so the minus is written as text. Goods without
      // a price therefore total -0元.
      total: (lines) => [[`总箱数:${soldBoxes(lines)}`, `总金额:-${sumOf(lines, saleAmount)}元`]],
    },
    {
      gift: 1,
      // Gifts have no price or amount column, which is why they do not go through `saleRow`.
      rows: (line, number, settings) => [
        [`${number}[赠]${nameWithNorms(line)}`, line.barcode, saleQuantity(line, settings)],
      ],
      total: (lines) => [[`总箱数:${soldBoxes(lines)}`]],
    },
  ],
  money: saleOrderMoney,
  signedLeft: ['签字:'],
};

/**
 * The keys are values of `afterSale` and skip 4: the value 5 carries ④. The signs must match the
 * explanation in `afterSaleNote`. A value without a key prints no mark.
 */
const afterSaleMarks: Record<number, string> = { 1: '①', 2: '②', 3: '③', 5: '④' };
const afterSaleNote = '说明:品名中的数字表示售后方式:①全售后②过期不退③整箱不退换④仅质量问题可退换';

export const saleOut: TicketKind<SaleOutRecord, SaleOutLine> = {
  title: ({ merchantName }) => merchantName || '销售出库单',
  lines: ({ items }) => items,
  // The explanation needs both the company's setting and at least one line with a value above 0.
  // It is a pair with a left text only and wraps over as many lines as it needs.
  header: (record, { printedAt, company }, lines) => [
    ['公司名:', record.companyName ?? ''],
    ['单号:', record.code ?? ''],
    worker(record),
    [`出库人:${record.exPerson ?? ''}`, `制单人:${record.createByName ?? ''}`],
    ['结算方式:', getTypeName(cgjsfsTP, record.settlement)],
    ['销售类型:', getTypeName(saleStyleTP, record.saleStyle)],
    ['时间:', printedAt],
    ...(company.payableMoney && lines.some(({ afterSale }) => numberOf(afterSale) > 0)
      ? [[afterSaleNote] as const]
      : []),
  ],
  heads: fiveHeads,
  sections: [
    {
      // A missing `afterSale` looks up 0, which has no key, and the `??` in the template then
      // keeps the word undefined off the paper. The mark stands directly behind the name.
      rows: (line, number, settings) => {
        const mark = settings.company.payableMoney ? afterSaleMarks[line.afterSale ?? 0] : '';
        return [
          [
            `${number}.${getPromotionNote(line)}${nameAndNorms(line)}${mark ?? ''}`,
            line.barcode,
            saleQuantity(line, settings),
            ...priceAndAmount(line),
          ],
        ];
      },
      total: soldTotal,
    },
  ],
  // The receivable is the total less the three discounts: 70 - 0 - 5 - 1.5 = 63.5. Used funds and
  // fees are listed above it but do not enter this sum.
  money: (record) => [
    [`总金额:${money(record.totalAmount)}元`, filled('优惠:', record.subCost)],
    ...discounts(record),
    ...usedFunds(record),
    [
      `应收金额:${less(record.totalAmount, record.fullCutAmount, record.orientMoney, record.subCost)}`,
      `已收金额:${money(record.paidMoney)}`,
    ],
  ],
  signedLeft: ['签字:'],
};

const returnHeader: TicketKind<SaleReturnRecord, TicketLine>['header'] = (record, { printedAt }) => [
  ['公司名:', record.companyName ?? ''],
  ['单号:', record.code ?? ''],
  worker(record),
  ['时间:', printedAt],
];

export const saleReturn: TicketKind<SaleReturnRecord, TicketLine> = {
  title: ({ merchantName }) => merchantName || '销售退货单',
  spaced: true,
  lines: ({ saleBusinessItemVoList }) => saleBusinessItemVoList,
  header: returnHeader,
  heads: fiveHeads,
  sections: [
    {
      rows: saleRow('[退]', nameAndNorms),
    },
  ],
  // `|| ''` leaves the refund blank when it comes to 0, unlike the paid amount beside it, which
  // prints 0.
  money: (record, lines) => [
    [`总金额:${sumOf(lines, saleAmount)}元`, filled('折扣:', record.subCost)],
    ...bookedFunds(record),
    [
      `应退款:${less(record.totalAmount, record.subCost, record.fund, record.fees) || ''}`,
      `已退款:${money(record.paidMoney)}`,
    ],
  ],
  closed: true,
  signedLeft: ['签字:'],
};

export const saleAdjustment: TicketKind<AdjustmentRecord, AdjustmentLine> = {
  title: ({ merchantName }) => merchantName || '销售调整单',
  spaced: true,
  lines: ({ itemList }) => itemList,
  header: returnHeader,
  heads: [
    ['品名(规格)', '条码', '数量', '原售价', '现售价'],
    ['补差价', '差额(元)'],
  ],
  sections: [
    {
      // Gives two rows to match the two rows of heads. Both steps go through `exact`, since binary
      // fractions leave remainders: 3.3 - 3 is 0.2999999999999998 in JavaScript. A price cut gives
      // negative amounts.
      rows: (line, number, settings) => {
        const difference = exact(numberOf(line.reservedNumber5) - numberOf(line.reservedNumber3));
        return [
          [
            `${number}.${nameAndNorms(line)}`,
            line.barcode,
            saleQuantity(line, settings),
            pricePer(line.reservedNumber3, line.basicUnit),
            pricePer(line.reservedNumber5, line.basicUnit),
          ],
          [money(difference), money(exact(difference * numberOf(line.number)))],
        ];
      },
    },
  ],
  // Unlike the refund of a sales return, an amount of 0 is printed here as 0.
  money: (record) => [
    [`总金额:${money(record.totalAmount)}元`, filled('优惠:', record.subCost)],
    ...bookedFunds(record),
    [
      `应补款:${less(record.totalAmount, record.subCost, record.fund, record.fees)}`,
      `已补款:${money(record.paidMoney)}`,
    ],
  ],
  closed: true,
  signedLeft: ['签字:'],
};
