/*
 * Describes the papers for purchases, purchase returns, in-bound goods and transfers as data that
 * the ticket builder turns into print. Each kind picks the lines out of its record, gives title,
 * header and column heads, then formats the rows of its sections and the closing money lines. The
 * two purchase papers share their header and row format. Sums over lines and sums stored in the
 * record stand side by side on some papers, so check which source a figure has before changing it.
 * Pairs are a left and a right text of one printed line.
 */
import { numberOf, toFixed } from '@/core/numbers';
import type { Column } from '../ticketLayout';
import type { TicketKind, TicketSection } from './buildTicket';
import type {
  InboundLine,
  PurchaseInboundRecord,
  PurchaseRecord,
  PurchaseReturnRecord,
  TicketLine,
  TransferRecord,
} from './records';
import { bookedFunds, discounts, usedFunds } from './saleTickets';
import {
  boxes,
  filled,
  filledLine,
  filledPair,
  fiveHeads,
  less,
  money,
  nameWithNorms,
  pricePer,
  purchaseAmount,
  purchaseQuantity,
  sumOf,
} from './ticketTexts';

/**
 * A missing value becomes an empty text, so the label stays on the paper and can be filled in by
 * hand.
 */
const purchaseHeader: TicketKind<PurchaseRecord, TicketLine>['header'] = (record) => [
  ['供货商:', record.merchantName ?? ''],
  ['单号:', record.code ?? ''],
  [`采购员:${record.companyWorker ?? ''}`, `电话:${record.companyPhone ?? ''}`],
  ['时间:', record.createdTime ?? ''],
];

/**
 * Builds the row function for one kind of line. The tag follows the number directly, as in 1[购] or
 * 1. with a plain dot, and amount decides whether an amount of 0 is text, which keeps its column,
 * or a number, which loses it.
 */
const purchaseRow =
  (tag: string, amount: (value: number) => Column = money): TicketSection<TicketLine>['rows'] =>
  (line, number) => [
    [
      `${number}${tag}${nameWithNorms(line)}`,
      line.barcode,
      purchaseQuantity(line),
      money(line.price),
      amount(purchaseAmount(line)),
    ],
  ];

/**
 * Lines are split by their gift mark into bought, returned and given goods, printed in this order.
 * The closing figures come from the record, not from the sections above.
 */
export const purchase: TicketKind<PurchaseRecord, TicketLine> = {
  title: ({ companyName }) => `${companyName ?? ''}采购单`,
  spaced: true,
  lines: ({ itemVoList }) => itemVoList,
  header: purchaseHeader,
  heads: fiveHeads,
  sections: [
    {
      gift: 0,
      rows: purchaseRow('[购]'),
      // Boxes and amount count the lines of this section only, so goods given for free or returned
      // don't swell the total.
      total: (lines) => [[`总箱数${boxes(lines)}`, `总金额:${sumOf(lines, purchaseAmount)}元`]],
    },
    {
      gift: 2,
      // As a number, an amount of 0 has no column.
      rows: purchaseRow('[退]', (amount) => toFixed(amount)),
      // Returned lines carry positive amounts, so the minus is written in the text: 2 bottles at
      // 2.5 give 5 and print as -5.
      total: (lines) => [[`总箱数${boxes(lines)}`, `总金额:-${sumOf(lines, purchaseAmount)}元`]],
    },
    { gift: 1, rows: purchaseRow('[赠]'), total: (lines) => [[`总箱数${boxes(lines)}`]] },
  ],
  // The discount and the purchase cost share a line that disappears when both are 0. What is still
  // owed is worked out here, for example 58.5 - 50 = 8.5, and money turns it into text so that a
  // settled document still shows 0.
  money: (record) => [
    ['总金额:', `${money(record.totalAmount)}元`],
    ...discounts(record),
    ...filledPair(filled('优惠金额:', record.subCost), filled('采购花费:', record.otherFees)),
    ...usedFunds(record),
    [`应付款:${money(record.totalDues)}`, `已付款:${money(record.totalPaid)}`],
    ['本单欠款:', money(less(record.totalDues, record.totalPaid))],
  ],
};

export const purchaseReturn: TicketKind<PurchaseReturnRecord, TicketLine> = {
  title: ({ companyName }) => `${companyName ?? ''}采购退货单`,
  spaced: true,
  lines: ({ businessItemList }) => businessItemList,
  header: purchaseHeader,
  heads: fiveHeads,
  sections: [{ rows: purchaseRow('.') }],
  // The total is summed from the lines, but the refund is the record's totalAmount less discount,
  // fund and fees.
  money: (record, lines) => [
    [`总金额:${sumOf(lines, purchaseAmount)}元`, `折扣:${money(record.subCost)}`],
    ...bookedFunds(record),
    [
      `应退款:${less(record.totalAmount, record.subCost, record.fund, record.fees)}`,
      `已退款:${money(record.paidMoney)}`,
    ],
  ],
};

/** 3 and 4 stand the other way round than in all other documents: in-bound documents are stored like that. */
const settlements: Record<number, string> = { 1: '先款后货', 2: '货到付款', 3: '销结', 4: '账期' };
/**
 * A code that is missing or not in this table prints as 其他, as with the settlements above.
 */
const financialStates: Record<number, string> = { 1: '待结算', 2: '待对账', 3: '已结算' };
/**
 * On a line, orientMoney is the amount of that line; on the record, the field of the same name is
 * taken off the total. A line without it counts as 0.
 */
const lineMoney = ({ orientMoney }: InboundLine) => numberOf(orientMoney);

export const purchaseInbound: TicketKind<PurchaseInboundRecord, InboundLine> = {
  // An empty merchant name also gives way to the plain title, which ?? would not do.
  title: ({ merchantName }) => merchantName || '采购入库单',
  spaced: true,
  lines: ({ items }) => items,
  // The time is the moment of printing, handed in by the builder, unlike the other kinds, which
  // print createdTime.
  header: (record, { printedAt }) => [
    ['公司名:', record.companyName ?? ''],
    ['单号:', record.code ?? ''],
    [`采购员:${record.companyWorker ?? ''}`, `入库人:${record.exPerson ?? ''}`],
    ['入库仓库:', record.warehouseName ?? ''],
    ['时间:', printedAt],
  ],
  heads: fiveHeads,
  sections: [
    {
      // The quantity is taken as stored and isn't worked out from gus and basicNumber, so a line
      // without numberStr prints none.
      rows: (line, number) => [
        [
          `${number}.${nameWithNorms(line)}`,
          line.barcode,
          line.numberStr,
          pricePer(line.price, line.unit),
          money(line.orientMoney),
        ],
      ],
      total: (lines) => [[`总箱数:${boxes(lines)}`, `总金额:${sumOf(lines, lineMoney)}元`]],
    },
  ],
  // The amount due is totalAmount less subCost and orientMoney: 70 - 1.5 - 5 = 63.5. The used
  // funds and the purchase cost are printed but don't enter into it.
  money: (record) => [
    [`订单金额:${money(record.totalAmount)}元`, filled('优惠金额:', record.subCost)],
    [
      `结算方式:${settlements[record.settlement ?? 0] ?? '其他'}`,
      `结算状态:${financialStates[record.financialStatus ?? 0] ?? '其他'}`,
    ],
    ...usedFunds(record),
    [
      `应付金额:${less(record.totalAmount, record.subCost, record.orientMoney)}`,
      `采购费用:${money(record.otherFees)}`,
    ],
  ],
};

export const transfer: TicketKind<TransferRecord, TicketLine> = {
  title: () => '调拨单',
  spaced: true,
  lines: ({ items }) => items,
  header: (record) => [
    ['单号:', record.code ?? ''],
    [`制单人:${record.createByName ?? ''}`, `调拨人:${record.exPerson ?? ''}`],
    ['时间:', record.createdTime ?? ''],
    ['调出仓库:', record.warehouseName1 ?? ''],
    ['调入仓库:', record.warehouseName ?? ''],
  ],
  heads: [['品名', '条码', '规格', '单位', '箱数']],
  sections: [
    {
      // A stored numberStr wins; otherwise the basic number and its unit are joined, so 2 and 瓶
      // give 2瓶. An empty norms leaves its column out.
      rows: (line, number) => [
        [
          `${number}.${line.goodsName ?? ''}`,
          line.barcode,
          line.norms,
          line.numberStr || `${toFixed(line.basicNumber)}${line.unit ?? ''}`,
        ],
      ],
      // Date and batch need both a value on the line and the company's setting at exactly 1; the
      // note needs only its value.
      notes: (line, { company }) => [
        ...filledLine('备注:', line.note),
        ...(company.productionTime === 1 ? filledLine('生产日期:', line.produceDate) : []),
        ...(company.batchEnable === 1 ? filledLine('批次:', line.batch) : []),
      ],
    },
  ],
  // A box count stored in reservedStr7 replaces the one worked out from the lines. The figure on
  // the right is still the sum of basic units.
  money: (record, lines) => [
    [`总箱数:${record.reservedStr7 || boxes(lines)}`, sumOf(lines, (line) => numberOf(line.basicNumber))],
  ],
  closed: true,
  signedLeft: ['仓库签字:', '业务员签字:'],
};
