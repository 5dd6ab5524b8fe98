/*
 * Describes the tickets for sales, sales returns, purchases and purchase returns made offline, as
 * data that `buildTicket` walks from title to signature. Sales print one row of columns per line,
 * purchases two rows and a barcode note. The sections choose lines by their `gift` mark and supply
 * the totals under them. The closing sums come partly from the record and partly from the lines,
 * so the two need not agree on paper. Nothing here keeps state; each function only turns a record
 * or a line into texts.
 */
import { toFixed } from '@/core/numbers';
import { boxesOf } from '@/documents/rules';
import type { Column } from '../ticketLayout';
import type { TicketKind, TicketSection } from './buildTicket';
import type {
  PurchaseRecord,
  PurchaseReturnRecord,
  SaleOrderRecord,
  SaleReturnRecord,
  TicketLine,
} from './records';
import { bookedFunds, saleOrderMoney } from './saleTickets';
import {
  boxes,
  filled,
  filledLine,
  fiveHeads,
  less,
  money,
  nameWithNorms,
  pricePer,
  purchaseAmount,
  purchaseQuantity,
  saleAmount,
  soldBoxes,
  sumOf,
} from './ticketTexts';

/**
 * Reads only fields that sales orders and sales returns share, so both kinds use it. The time is
 * that of printing, not the record's `createdTime`.
 */
const saleHeader: TicketKind<SaleReturnRecord, TicketLine>['header'] = (record, { printedAt }) => [
  ['公司名:', record.companyName ?? ''],
  ['电话:', record.companyPhone ?? ''],
  ['业务员:', record.companyWorker ?? ''],
  ['时间:', printedAt],
];

/**
 * The tag is fixed per section and the returned function is called per line. It ignores the
 * settings, so `saleNumberMode` has no effect on offline sales.
 */
const saleRow =
  (tag: string): TicketSection<TicketLine>['rows'] =>
  (line, number) => {
    const columns = [`${number}${tag}${nameWithNorms(line)}`, line.barcode, boxesOf(line)];
    // Gifts stop after the quantity: no price and no amount, not even a 0.
    if (tag === '[赠]') return [columns];
    return [[...columns, pricePer(line.reservedNumber5, line.basicUnit), money(saleAmount(line))]];
  };

/**
 * The order of the sections is the order on paper: sold, returned, gifts. A line whose mark is
 * none of 0, 2 and 1 gets into no section and is not printed.
 */
export const offlineSaleOrder: TicketKind<SaleOrderRecord, TicketLine> = {
  title: ({ merchantName }) => `${merchantName ?? ''}销售单(离线)`,
  spaced: true,
  lines: ({ itemVoList }) => itemVoList,
  header: saleHeader,
  heads: fiveHeads,
  sections: [
    {
      gift: 0,
      rows: saleRow('[销]'),
      total: (lines) => [
        ['总箱数', soldBoxes(lines)],
        ['总金额', `${sumOf(lines, saleAmount)}元`],
      ],
    },
    {
      gift: 2,
      rows: saleRow('[退]'),
      // Returned lines hold positive quantities, so the minus is put in front as text: 2 × 2.5
      // prints as -5元.
      total: (lines) => [
        ['总箱数', soldBoxes(lines)],
        ['总金额', `-${sumOf(lines, saleAmount)}元`],
      ],
    },
    { gift: 1, rows: saleRow('[赠]'), total: (lines) => [['总箱数', soldBoxes(lines)]] },
  ],
  money: saleOrderMoney,
};

/**
 * Its only section has no `gift`, so every line of the return is printed with the same tag,
 * whatever its own mark.
 */
export const offlineSaleReturn: TicketKind<SaleReturnRecord, TicketLine> = {
  title: ({ merchantName }) => `${merchantName ?? ''}销售退货单(离线)`,
  spaced: true,
  lines: ({ saleBusinessItemVoList }) => saleBusinessItemVoList,
  header: saleHeader,
  heads: fiveHeads,
  sections: [{ rows: saleRow('[退]') }],
  // The refund is worked out from the record's total, not from the sum printed above it. Inside
  // the template a result of 0 is printed as 0.
  money: (record, lines) => [
    [`总金额:${sumOf(lines, saleAmount)}元`, filled('折扣:', record.subCost)],
    ...bookedFunds(record),
    [
      `应退款:${less(record.totalAmount, record.subCost, record.fund, record.fees)}`,
      `已退款:${money(record.paidMoney)}`,
    ],
  ],
  closed: true,
  signedLeft: ['签字:'],
};

/**
 * The company is the buyer here and already stands in the title, so `merchantName` names the
 * supplier. The time is the record's own.
 */
const purchaseHeader: TicketKind<PurchaseRecord, TicketLine>['header'] = (record) => [
  ['供货商:', record.merchantName ?? ''],
  ['采购员:', record.companyWorker ?? ''],
  ['电话:', record.companyPhone ?? ''],
  ['时间:', record.createdTime ?? ''],
];

const purchaseHeads = [['品名(规格)', '数量', '单价', '金额(元)']];

/**
 * An empty barcode gives no pair at all, so no bare label is printed.
 */
const barcode: TicketSection<TicketLine>['notes'] = (line) => filledLine(' 条码:', line.barcode);

/**
 * `amount` decides how the last column is handed to the layout. The default gives text, which
 * keeps a gift's 0 on paper; the returned section passes a number instead.
 */
const purchaseRows =
  (tag: string, amount: (value: number) => Column = money): TicketSection<TicketLine>['rows'] =>
  (line, number) => [
    [`${number}${tag}`, nameWithNorms(line)],
    [` ${purchaseQuantity(line)}`, money(line.price), amount(purchaseAmount(line))],
  ];

/**
 * Shared by bought and returned goods. It writes no sign, so returned goods of 5 are totalled as
 * 5元.
 */
const purchaseTotal: TicketSection<TicketLine>['total'] = (lines) => [
  ['总箱数', boxes(lines)],
  ['总金额', `${sumOf(lines, purchaseAmount)}元`],
];

export const offlinePurchase: TicketKind<PurchaseRecord, TicketLine> = {
  title: ({ companyName }) => `${companyName ?? ''}采购单(离线)`,
  spaced: true,
  lines: ({ itemVoList }) => itemVoList,
  header: purchaseHeader,
  heads: purchaseHeads,
  sections: [
    { gift: 0, rows: purchaseRows('[购]'), notes: barcode, total: purchaseTotal },
    {
      gift: 2,
      // As a number, an amount of 0 has no column.
      rows: purchaseRows('[退]', (amount) => toFixed(amount)),
      notes: barcode,
      total: purchaseTotal,
    },
    {
      gift: 1,
      rows: purchaseRows('[赠]'),
      notes: barcode,
      total: (lines) => [['总箱数', boxes(lines)]],
    },
  ],
  // Uses the record alone and gives each amount its own line. An amount that `filled` turns into
  // an empty text loses its line, label included: a fund of 0 is not mentioned. The debt is 58.5 -
  // 50 = 8.5 for the sample.
  money: (record) => [
    ['总金额:', `${money(record.totalAmount)}元`],
    ...filledLine('定向折扣:', filled('', record.orientMoney)),
    ...filledLine('优惠金额:', filled('', record.subCost)),
    ...filledLine('使用资金:', filled('', record.fund)),
    ...filledLine('使用费用:', filled('', record.fees)),
    ['应付款:', money(record.totalDues)],
    ['已付款:', money(record.totalPaid)],
    ['本单欠款:', money(less(record.totalDues, record.totalPaid))],
  ],
};

export const offlinePurchaseReturn: TicketKind<PurchaseReturnRecord, TicketLine> = {
  title: ({ companyName }) => `${companyName ?? ''}采购退货单(离线)`,
  spaced: true,
  lines: ({ businessItemList }) => businessItemList,
  header: purchaseHeader,
  heads: purchaseHeads,
  sections: [
    {
      // The row number goes to the layout as a number. It counts from 1, so it is never the 0 that
      // would lose its column.
      rows: (line, number) => [
        [number, nameWithNorms(line)],
        [purchaseQuantity(line), money(line.price), money(purchaseAmount(line))],
      ],
      notes: barcode,
    },
  ],
  // The total is the sum of the lines, 75 for the sample, while the refund is taken from the
  // record: 70 - 1.5 - 0 - 5 = 63.5.
  money: (record, lines) => [
    ['总金额:', `${sumOf(lines, purchaseAmount)}元`],
    ...filledLine('折扣:', filled('', record.subCost)),
    ...filledLine('上账资金:', filled('', record.fund)),
    ...filledLine('上账费用:', filled('', record.fees)),
    ['应退款:', money(less(record.totalAmount, record.subCost, record.fund, record.fees))],
    ['已退款:', money(record.paidMoney)],
  ],
};
