import { isAwaited } from '@/core/choices';
import { getGoodsKeyWithDate } from '@/core/keys';
import { exceeds, numberOf } from '@/core/numbers';
import { notLoaded } from '@/core/problem';
import {
  checkLines,
  type Finding,
  isBooked,
  type LineCheck,
  type LineContext,
  moneyFigures,
  repeatedGoods,
  type SaveProblem,
  type StockLine,
  spokenFailure,
  type WrongLines,
  wrongLines,
} from '@/documents/rules';
import { type PurchaseLookups, warehouseOf } from './purchaseBody';
import type { PurchaseDocument, PurchaseHeader } from './purchaseDocument';
import { isUntouched } from './storedPurchase';

/** In which purchase documents differ when they are saved. */
export interface SaveRules {
  /** Lists within which no line may repeat another, by what is said before the goods' name. */
  groups: (document: PurchaseDocument) => Record<string, readonly StockLine[]>;
  lineChecks: readonly LineCheck[];
  /** What a booked document calls the amount that has to stay. */
  payable: '应收金额' | '应付金额';
  /** The checks of a document whose money is not booked yet; nothing where the user sees no money. */
  money?: (document: PurchaseDocument, lookups: PurchaseLookups) => readonly Finding[];
  /** Why this document can't be saved at all any more. */
  closed?: (document: PurchaseDocument) => string | undefined;
}

/** Once its money is booked, a document must go on costing the same. */
export function checkPayable(before: PurchaseHeader, now: PurchaseHeader, payable: string) {
  const old = moneyFigures(before).receivable;
  const current = moneyFigures(now).receivable;
  const moved = exceeds(old, current) || exceeds(current, old);
  return moved ? `已收帐的单据，${payable}：${current}不等于修改前${payable}：${old}` : undefined;
}

const isTied = ({ orientId }: StockLine) => Boolean(orientId);

/** What the document draws on that its supplier holds of ours, besides what it was stored with. */
function drawsOn(document: PurchaseDocument) {
  const { header, stored, purchases } = document;
  if (isBooked(document)) return { account: false, prepayments: false };
  const held = stored?.header.merchantId === header.merchantId ? stored?.header : undefined;
  const more = (name: 'fund' | 'fees') => numberOf(header[name]) > numberOf(held?.[name]);
  return {
    account: more('fund') || more('fees'),
    prepayments: (numberOf(header.orientMoney) > 0 || purchases.some(isTied)) && !isUntouched(document),
  };
}

/**
 * Sums and limits follow from what the supplier holds, and the warehouse goes out by its name: nothing is saved before
 * they have come. What the service refuses to tell holds back only a document that draws on it, and nobody who leaves the
 * money as it is.
 */
function checkAnswers(
  document: PurchaseDocument,
  lookups: PurchaseLookups,
  seesMoney: boolean,
): string | undefined {
  const { header, refused = {} } = document;
  const draws = drawsOn(document);
  const settled = (name: 'account' | 'prepayments') => document[name] || (refused[name] && !draws[name]);
  const known = !seesMoney || !header.merchantId || (settled('account') && settled('prepayments'));
  const named = !isAwaited(lookups.warehouses) || warehouseOf(document, lookups);
  return known && named ? undefined : notLoaded;
}

/** Why a document can't be saved. */
export function purchaseProblem(
  document: PurchaseDocument,
  { groups, lineChecks, payable, money, closed }: SaveRules,
  company: LineContext,
  lookups: PurchaseLookups,
): SaveProblem | undefined {
  const { header, stored } = document;
  const lists = Object.entries(groups(document));
  const lines = lists.flatMap(([, list]) => list);
  const booked = isBooked(document);
  return spokenFailure([
    { ends: closed?.(document) },
    ...lists.map(([group, list]) => ({
      ends: repeatedGoods(group, list, getGoodsKeyWithDate, stored?.lines),
    })),
    { ends: checkAnswers(document, lookups, money !== undefined) },
    { ends: money && booked && stored && checkPayable(stored.header, header, payable) },
    checkLines(lines, lineChecks, company),
    ...(booked ? [] : (money?.(document, lookups) ?? [])),
  ]);
}

/** The lines that stop a save. */
export function wrongInPurchase(
  document: PurchaseDocument,
  { groups, lineChecks }: SaveRules,
  company: LineContext,
): WrongLines {
  return wrongLines(
    Object.values(groups(document)),
    lineChecks,
    company,
    getGoodsKeyWithDate,
    document.stored?.lines,
  );
}
