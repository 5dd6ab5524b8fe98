import { without } from '@/core/keys';
import { exact } from '@/core/numbers';
import { sentAmount } from '@/documents/rules';
import { documentTypes, isReturn, type Side } from './documentKinds';
import { cents, financialState, isBooked, type SettlementLine, signed } from './settlementLine';
import type { ReconcilableDocument, StatementLine } from './statement';

export interface ReconciledLine extends SettlementLine {
  preFund: number;
  preFees: number;
  /** The line as it was loaded: what the screen does not know goes back as it came. */
  stored?: StatementLine;
}

/** Adjustments were settled before, and so was what is settled. */
const isFixed = ({ type, preFinancialStatus }: ReconcilableDocument) =>
  type === documentTypes.adjustment || preFinancialStatus === financialState.settled;

/** What both ways to a line have in common; `money` is owed before the line turns round with its return. */
function lineOf(
  side: Side,
  document: ReconcilableDocument,
  earlier: { paid: number; fund: number; fees: number; money: number },
): ReconciledLine {
  const { businessId, businessCode, type, subType, preFinancialStatus, busiCreatedTime, note } = document;
  const { preTotalAmount = 0, preTotalSub = 0 } = document;
  const turn = signed(isReturn(side, document));
  const money = preFinancialStatus === financialState.settled ? 0 : turn(earlier.money);
  return {
    businessId,
    busiCode: businessCode,
    type,
    subType,
    financialStatus: preFinancialStatus,
    note,
    createdTime: busiCreatedTime,
    busiTotalAmount: turn(preTotalAmount),
    busiDiscount: turn(preTotalSub),
    busiReceived: turn(earlier.paid),
    preFund: turn(earlier.fund),
    preFees: turn(earlier.fees),
    premoney: money,
    money,
    fund: 0,
    fees: 0,
    fixed: isFixed(document),
  };
}

export function reconciledLine(side: Side, document: ReconcilableDocument): ReconciledLine {
  const { preFinancialStatus, preTotalAmount = 0, preTotalSub = 0 } = document;
  const { prePaidMoney = 0, preFund = 0, preFees = 0 } = document;
  const booked = isBooked(preFinancialStatus);
  const [paid, fund, fees] = booked ? [prePaidMoney, preFund, preFees] : [0, 0, 0];
  return lineOf(side, document, {
    // A return tells what was paid back before it counts.
    paid: isReturn(side, document) ? prePaidMoney : paid,
    fund,
    fees,
    money: cents(preTotalAmount - preTotalSub - paid - fund - fees),
  });
}

/** A line of a stored statement. Its earlier amounts count in any state, but for the money of a return. */
export function storedStatementLine(side: Side, line: StatementLine): ReconciledLine {
  const { preFinancialStatus, preTotalAmount = 0, preTotalSub = 0 } = line;
  const { prePaidMoney = 0, preFund = 0, preFees = 0, fund = 0, fees = 0 } = line;
  const paid = isReturn(side, line) && !isBooked(preFinancialStatus) ? 0 : prePaidMoney;
  return {
    ...lineOf(side, line, {
      paid: prePaidMoney,
      fund: preFund,
      fees: preFees,
      money: exact(preTotalAmount - paid - preTotalSub - preFund - preFees),
    }),
    fund,
    fees,
    stored: line,
  };
}

/** What the service gets of a line; it works out itself what is owed. */
export const sentStatementLine = (line: ReconciledLine) => ({
  ...without(line.stored ?? {}, ['money', 'key']),
  businessId: line.businessId,
  businessCode: line.busiCode,
  type: line.type,
  subType: line.subType,
  preFinancialStatus: line.financialStatus,
  preTotalAmount: line.busiTotalAmount,
  preTotalSub: line.busiDiscount,
  prePaidMoney: line.busiReceived,
  preFund: line.preFund,
  preFees: line.preFees,
  fund: sentAmount(line.fund),
  fees: sentAmount(line.fees),
  busiCreatedTime: line.createdTime,
  note: line.note,
});
