import { equal, type NumberLike, numberOf, toFixed } from '@/core/numbers';
import { type CustomerAccount, filledRows, hideCash, isPrepaid } from '../amounts/money';
import { type FundFees, moneyFigures, proposeFundFees } from '../amounts/moneyFigures';
import type { PaidBefore, SaleDocument } from './saleDocument';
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

interface Booked {
  header: { financialStatus?: number; subCost?: NumberLike };
}

/**
 * Once the money of a document is booked, the customer must go on owing the same: its cash, fund, fees and discount stay,
 * whatever settlement is chosen.
 */
export function isBooked({ stored }: { stored?: Booked }): boolean {
  return numberOf(stored?.header.financialStatus) > 1;
}

/** Prepaid documents take no cash. What was booked on them is shown and sent. */
export function takesCash(
  document: Pick<SaleDocument, 'accounts'> & { settlement?: number; stored?: Booked },
): boolean {
  return !isPrepaid(document) || (isBooked(document) && document.accounts.some(({ accountId }) => accountId));
}

/** Prepaid documents have no discount. One that was booked with it is shown and sent. */
export function takesDiscount(document: { settlement?: number; stored?: Booked }): boolean {
  return !isPrepaid(document) || (isBooked(document) && numberOf(document.stored?.header.subCost) !== 0);
}

/** Whether fund and fees follow from what is to be paid. Those of a booked document stay. */
export function canPropose(document: SaleDocument): boolean {
  return isPrepaid(document) && !isBooked(document);
}

/** What the document pays with now, whoever typed it. */
export function heldFunds({ header }: Pick<SaleDocument, 'header'>): FundFees {
  return { fund: Math.max(0, numberOf(header.fund)), fees: Math.max(0, numberOf(header.fees)) };
}

/** Nothing is paid from a balance that is known to be empty. */
export function withoutEmptyBalances(
  { fund, fees }: FundFees,
  { leftMoney, leftCost }: CustomerAccount = {},
): FundFees {
  return {
    fund: leftMoney !== undefined && leftMoney <= 0 ? 0 : fund,
    fees: leftCost !== undefined && leftCost <= 0 ? 0 : fees,
  };
}

/** Without anything due nothing is paid: fund and fees wait until something is. */
export function paidWhileDue(document: SaleDocument): SaleDocument {
  const held = heldFunds(document);
  const funds = held.fund > 0 || held.fees > 0 ? held : document.waitingFunds;
  return moneyFigures(document.header).net > 0
    ? { ...withHeader(document, { ...funds }), waitingFunds: undefined }
    : { ...withHeader(document, { fund: 0, fees: 0 }), waitingFunds: funds };
}

/** As much as allowed from the fees and the rest from the fund; nothing until `payPrepaid` knows the balances. */
export function proposedFunds({ header, accounts, account }: SaleDocument, fundDigits: number): FundFees {
  if (!account) return { fund: 0, fees: 0 };
  const { net, paid } = moneyFigures(header, accounts);
  const { fund, fees } = proposeFundFees({ net, paid }, account);
  return { fund: toFixed(fund, fundDigits), fees };
}

const withShownDiscount = (document: SaleDocument): SaleDocument =>
  takesDiscount(document) ? document : withHeader(document, { subCost: 0 });

/** The document paid with what it holds, as far as `held` leaves it. */
export function paidWith(
  document: SaleDocument,
  held: (document: SaleDocument) => FundFees,
  digits: number,
): SaleDocument {
  return withHeader(withShownDiscount(document), rounded({ ...held(document) }, digits));
}

/** The document paid with as much as the customer's balances allow. */
export function paidAsProposed(
  document: SaleDocument,
  { propose }: Pick<SaleTotals, 'propose'>,
): SaleDocument {
  const shown = withShownDiscount(document);
  const proposed = propose(shown);
  const { paidBefore } = document;
  return { ...withHeader(shown, { ...proposed }), paidBefore: paidBefore && { ...paidBefore, proposed } };
}

/** Pays a prepaid document that has not been paid yet, once the customer's balances are known. */
export function payPrepaid(document: SaleDocument, totals: Pick<SaleTotals, 'propose'>): SaleDocument {
  const { fund, fees } = heldFunds(document);
  const open = fund === 0 && fees === 0 && moneyFigures(document.header).net > 0;
  return open && canPropose(document) ? paidAsProposed(document, totals) : document;
}

/** The document as it was paid before it became prepaid. Fund and fees that were typed since stay. */
function paidAsBefore(document: SaleDocument, { proposed, accounts, ...before }: PaidBefore): SaleDocument {
  const { header } = document;
  const typed = (name: keyof FundFees) => !proposed || !equal(header[name], proposed[name]);
  const paid = withHeader(document, {
    subCost: takesDiscount(document) ? header.subCost : before.subCost,
    fund: typed('fund') ? header.fund : before.fund,
    fees: typed('fees') ? header.fees : before.fees,
  });
  // Rows without money bring nothing back, and may lack the account that has been proposed since.
  const cash = !takesCash(document) && filledRows(accounts).length > 0;
  return { ...paid, accounts: cash ? accounts : document.accounts, paidBefore: undefined };
}

/**
 * Prepaid documents have no discount, take no cash and no returns: another settlement brings back the first two, and the
 * caller says that the returns go.
 */
export function changeSettlement(
  document: SaleDocument,
  settlement: number,
  totals: SaleTotals,
): SaleDocument {
  const { accounts, returns, paidBefore } = document;
  const paid = paidBefore ? paidAsBefore(document, paidBefore) : document;
  if (!isPrepaid({ settlement })) {
    const held = heldFunds(paid);
    const funds = isBooked(paid) ? held : withoutEmptyBalances(held, paid.account);
    return totals.total(withHeader({ ...paid, settlement }, { ...funds }));
  }
  const { subCost, fund, fees } = paid.header;
  const prepaid = withShownDiscount({
    ...document,
    settlement,
    accounts: isBooked(document) ? accounts : hideCash(document).accounts,
    // Back with its own customer, a document has one already: only what was proposed is still true of it.
    paidBefore: isPrepaid(document) ? paidBefore : { ...paidBefore, accounts, subCost, fund, fees },
  });
  return returns.length > 0 ? totals.total({ ...prepaid, returns: [] }, true) : payPrepaid(prepaid, totals);
}

/** The fund and fees that a stored document held when it was opened. */
export interface FundFeeSnapshot {
  id?: number | null;
  fund?: NumberLike;
  fees?: NumberLike;
  status?: number;
  financialStatus?: number;
}

/**
 * Past status 1 and not yet booked, a document already holds its fund and fees against the balances of its customer or
 * supplier: what it holds can be used for it again, but not with another one.
 */
export function withHeldMoney(
  account: CustomerAccount,
  held: FundFeeSnapshot,
  { customerId, stored }: { customerId?: number; stored?: { header: { merchantId?: number } } },
): CustomerAccount {
  const counts = numberOf(held.status) > 1 && numberOf(held.financialStatus) <= 1;
  if (!counts || customerId !== stored?.header.merchantId) return account;
  return {
    ...account,
    leftMoney: toFixed(numberOf(account.leftMoney) + numberOf(held.fund), 8),
    leftCost: toFixed(numberOf(account.leftCost) + numberOf(held.fees), 8),
  };
}
