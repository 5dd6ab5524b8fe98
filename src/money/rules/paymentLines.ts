import { exact, type NumberLike, numberOf } from '@/core/numbers';
import { sentAmount } from '@/documents/rules';
import { documentTypes, isReturn } from './documentKinds';
import type { OpenDocument, PaymentItem } from './paymentDocument';
import {
  cents,
  financialState,
  isBooked,
  type SettlementLine,
  signed,
  sum,
  type TypedAmount,
} from './settlementLine';

/** Money that comes in from a customer, or goes out to a supplier. */
export type PaymentKind = 'receipt' | 'payment';

export interface PaymentLine extends SettlementLine {
  fullCutAmount: number;
  orientMoney: number;
  payableMoney: NumberLike;
  /** The item as it was loaded: what the screen does not know goes back as it came. */
  stored?: PaymentItem;
}

const goesBack = (kind: PaymentKind, document: { type?: number; subType?: number }) =>
  kind === 'receipt' ? isReturn('sales', document) : document.type === 2 || isReturn('purchase', document);

/** Of adjustments and statements the deductions were settled before. */
const fixedTypes: Record<PaymentKind, readonly (number | undefined)[]> = {
  receipt: [documentTypes.adjustment, documentTypes.salesStatement],
  payment: [documentTypes.purchaseStatement],
};

export function pickedLine(kind: PaymentKind, document: OpenDocument): PaymentLine {
  const { id, code, type, subType, status, financialStatus, createdTime } = document;
  const { totalAmount = 0, fullCutAmount = 0, subCost = 0, orientMoney = 0 } = document;
  const { paidMoney = 0, fund = 0, fees = 0 } = document;
  const booked = isBooked(financialStatus);
  const settled = booked ? sum(paidMoney, fund, fees) : 0;
  const owed = cents(totalAmount - fullCutAmount - subCost - orientMoney - settled);
  // What an open purchase was to be paid with from our account is deducted now.
  const deducted = kind === 'payment' && !booked ? { fund, fees } : { fund: 0, fees: 0 };
  const turn = signed(goesBack(kind, document));
  return {
    businessId: id,
    busiCode: code,
    type,
    subType,
    status,
    financialStatus,
    createdTime,
    fullCutAmount,
    orientMoney,
    busiTotalAmount: turn(totalAmount),
    busiDiscount: turn(sum(subCost, fullCutAmount)),
    busiReceived: turn(cents(settled)),
    premoney: turn(owed),
    money: turn(owed),
    fund: turn(deducted.fund),
    fees: turn(deducted.fees),
    payableMoney: turn(cents(owed - deducted.fund - deducted.fees)),
    fixed: fixedTypes[kind].includes(type),
  };
}

export function storedLine(kind: PaymentKind, item: PaymentItem): PaymentLine {
  const { businessId, busiCode, type, subType, status, financialStatus, preFinancialStatus } = item;
  const { fullCutAmount = 0, orientMoney = 0, busiTotalAmount = 0, busiDiscount = 0 } = item;
  const { money = 0, busiFund = 0, busiFees = 0, paidMoney = 0 } = item;
  return {
    businessId,
    busiCode,
    type,
    subType,
    status,
    financialStatus,
    createdTime: kind === 'receipt' ? item.busiCreatedTime : item.createdTime,
    fullCutAmount,
    orientMoney,
    busiTotalAmount,
    busiDiscount,
    busiReceived: numberOf(item.fund),
    premoney: money,
    money: exact(money - numberOf(busiFund) - numberOf(busiFees)),
    fund: busiFund,
    fees: busiFees,
    payableMoney: paidMoney,
    fixed: fixedTypes[kind].includes(type) || preFinancialStatus === financialState.settled,
    stored: item,
  };
}

/** What the service gets of a line; it knows the document's kind and time itself. */
export function sentItem(kind: PaymentKind, line: PaymentLine) {
  const { id, createdTime: _, type: __, subType: ___, ...stored } = line.stored ?? ({} as PaymentItem);
  const { businessId, busiCode, type, status, financialStatus } = line;
  const { busiTotalAmount, fullCutAmount, orientMoney, busiDiscount } = line;
  return {
    ...stored,
    ...(kind === 'receipt' && {
      id,
      businessType: stored.businessType ?? (type === documentTypes.salesStatement ? 2 : 1),
    }),
    businessId,
    busiCode,
    status,
    financialStatus,
    busiTotalAmount,
    fullCutAmount,
    orientMoney,
    busiDiscount,
    money: line.premoney,
    fund: line.busiReceived,
    busiFund: sentAmount(line.fund),
    busiFees: sentAmount(line.fees),
    paidMoney: sentAmount(line.payableMoney),
  };
}

/** A line after its user typed into it. On a receipt a deduction lowers what is received for the document. */
export function typedLine(
  kind: PaymentKind,
  line: PaymentLine,
  field: TypedAmount['field'],
  typed: string,
): PaymentLine {
  const next = { ...line, [field]: typed };
  if (kind === 'payment' || field === 'payableMoney') return next;
  const money = exact(next.premoney - numberOf(next.fund) - numberOf(next.fees));
  return { ...next, money, payableMoney: money };
}
