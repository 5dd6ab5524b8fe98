import { numberOf, toFixed } from '@/core/numbers';
import { moneyFigures } from '../amounts/moneyFigures';
import { type CustomerAccount, settlementMode } from '../amounts/moneyTypes';
import { type FundFees, proposeFundFees } from '../amounts/proposeFundFees';
import type { SaleDocument } from './saleDocument';
import { saleTotals, type TotalsRules } from './saleTotals';

/** How the fund and fees that pay a document follow from the rest of it. */
interface FundRules {
  /** Whether prepaid documents propose fund and fees at every change, or only when goods came or went. */
  proposes: 'always' | 'onDemand';
  /** Whether fund and fees fall to 0 by themselves where nothing is owed or no balance is left. */
  clears: boolean;
  /** Decimals of a proposed fund. */
  fundDigits: number;
  /** Decimals that fund and fees keep, wherever they came from. */
  keptDigits: number;
  /** What the fund may pay while the customer's account is not known. */
  unknownFund: 'all' | 'nothing';
}

/** How one kind of sales document adds up while it is worked on. */
export interface SaleRules extends TotalsRules {
  /** Without it fund and fees stay what the user typed, below 0 as well. */
  funds?: FundRules;
}

function withoutEmptyBalances({ fund, fees }: FundFees, { leftMoney, leftCost }: CustomerAccount): FundFees {
  return {
    fund: leftMoney !== undefined && leftMoney <= 0 ? 0 : fund,
    fees: leftCost !== undefined && leftCost <= 0 ? 0 : fees,
  };
}

function heldFundFees({ header }: SaleDocument): FundFees {
  return { fund: Math.max(0, numberOf(header.fund)), fees: Math.max(0, numberOf(header.fees)) };
}

function proposal({ header, accounts, account }: SaleDocument, rules: FundRules): FundFees {
  const { net, paid } = moneyFigures(header, accounts);
  const known = rules.unknownFund === 'nothing' ? { leftMoney: 0, ...account } : account;
  const { fund, fees } = proposeFundFees({ net, paid }, known);
  return { fund: toFixed(fund, rules.fundDigits), fees };
}

function nextFundFees(document: SaleDocument, rules: FundRules, demanded: boolean): FundFees {
  const prepaid = document.settlement === settlementMode.prepaid;
  if (rules.clears && moneyFigures(document.header).net <= 0) return { fund: 0, fees: 0 };
  if (prepaid && (demanded || rules.proposes === 'always')) return proposal(document, rules);
  const held = heldFundFees(document);
  return rules.clears && !prepaid ? withoutEmptyBalances(held, document.account) : held;
}

/**
 * Brings the header's sums, the promotion gifts and the fund and fees in line with the lines, the promotions and the
 * cash accounts. `demanded` is true when goods came or went or the money to pay changed.
 */
export function recompute(document: SaleDocument, rules: SaleRules, demanded = false): SaleDocument {
  if (rules.keepsLastSums && document.sales.length === 0) return document;
  const { header: sums, promotionGifts } = saleTotals(document, document.promotions, rules);
  const summed = { ...document, promotionGifts, header: { ...document.header, ...sums } };
  const { funds } = rules;
  if (!funds) return summed;
  const prepaid = document.settlement === settlementMode.prepaid;
  const header = { ...summed.header, ...(prepaid && { subCost: 0 }) };
  const { fund, fees } = nextFundFees({ ...summed, header }, funds, demanded);
  const kept = (value: number) => toFixed(value, funds.keptDigits);
  return { ...summed, header: { ...header, fund: kept(fund), fees: kept(fees) } };
}

/** Prepaid documents take no returns: the lines go, and the caller says so. */
export function changeSettlement(document: SaleDocument, settlement: number, rules: SaleRules): SaleDocument {
  const changed = { ...document, settlement };
  if (!rules.funds) return changed;
  const held = heldFundFees(document);
  if (settlement !== settlementMode.prepaid) {
    return { ...changed, header: { ...document.header, ...withoutEmptyBalances(held, document.account) } };
  }
  if (document.returns.length > 0) return recompute({ ...changed, returns: [] }, rules, true);
  const undiscounted = { ...changed, header: { ...document.header, subCost: 0 } };
  const open = moneyFigures(undiscounted.header).net > 0 && held.fund === 0 && held.fees === 0;
  if (!open) return undiscounted;
  return { ...undiscounted, header: { ...undiscounted.header, ...proposal(undiscounted, rules.funds) } };
}
