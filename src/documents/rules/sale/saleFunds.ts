import { numberOf, toFixed } from '@/core/numbers';
import { moneyFigures } from '../amounts/moneyFigures';
import { type CustomerAccount, settlementMode } from '../amounts/moneyTypes';
import { type FundFees, proposeFundFees } from '../amounts/proposeFundFees';
import type { SaleDocument } from './saleDocument';
import { rounded, withHeader } from './saleSums';

/** How one kind of sales document works out its header. */
export interface SaleTotals {
  /**
   * Brings sums, promotion gifts, fund and fees in line with the rest. `demanded` is true when goods came or went or
   * the money to pay changed.
   */
  total: (document: SaleDocument, demanded?: boolean) => SaleDocument;
  /** The fund and fees that pay a document which has just become prepaid. */
  propose: (document: SaleDocument) => FundFees;
}

export function isPrepaid({ settlement }: Pick<SaleDocument, 'settlement'>): boolean {
  return settlement === settlementMode.prepaid;
}

/** What the document pays with now, whoever typed it. */
export function heldFunds({ header }: SaleDocument): FundFees {
  return { fund: Math.max(0, numberOf(header.fund)), fees: Math.max(0, numberOf(header.fees)) };
}

/** Nothing is paid from a balance that is known to be empty. */
export function withoutEmptyBalances(
  { fund, fees }: FundFees,
  { leftMoney, leftCost }: CustomerAccount,
): FundFees {
  return {
    fund: leftMoney !== undefined && leftMoney <= 0 ? 0 : fund,
    fees: leftCost !== undefined && leftCost <= 0 ? 0 : fees,
  };
}

/** As much as allowed from the fees and the rest from the fund. */
export function proposedFunds({ header, accounts, account }: SaleDocument, fundDigits: number): FundFees {
  const { net, paid } = moneyFigures(header, accounts);
  const { fund, fees } = proposeFundFees({ net, paid }, account);
  return { fund: toFixed(fund, fundDigits), fees };
}

/** The document paid with what `choose` says. Prepaid documents have no discount. */
export function paidWith(
  document: SaleDocument,
  choose: (document: SaleDocument) => FundFees,
  digits: number,
): SaleDocument {
  const undiscounted = isPrepaid(document) ? withHeader(document, { subCost: 0 }) : document;
  return withHeader(undiscounted, rounded({ ...choose(undiscounted) }, digits));
}

/** Prepaid documents take no returns: the lines go, and the caller says so. */
export function changeSettlement(
  document: SaleDocument,
  settlement: number,
  { total, propose }: SaleTotals,
): SaleDocument {
  const changed = { ...document, settlement };
  const held = heldFunds(document);
  if (!isPrepaid(changed)) return withHeader(changed, withoutEmptyBalances(held, document.account));
  if (document.returns.length > 0) return total({ ...changed, returns: [] }, true);
  const undiscounted = withHeader(changed, { subCost: 0 });
  const open = moneyFigures(undiscounted.header).net > 0 && held.fund === 0 && held.fees === 0;
  return open ? withHeader(undiscounted, { ...propose(undiscounted) }) : undiscounted;
}
