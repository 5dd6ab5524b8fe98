import { exact, type NumberLike, numberOf } from '@/core/numbers';
import type { Problem } from '@/core/problem';
import type { StoredFile } from '@/core/storedFile';
import { type AccountRow, accountRow } from '@/documents/rules';
import { isSameDocument, type SettlementLine, sumOf } from './settlementLine';

/** A receipt, payment or statement under work. */
export interface MoneyDocument<Line extends SettlementLine = SettlementLine> {
  header: {
    partnerId?: number;
    partnerName?: string;
    /** Who receives, pays or reconciles. */
    workerId?: number;
    discount?: NumberLike;
    note?: string;
  };
  lines: Line[];
  accounts: AccountRow[];
  vouchers: StoredFile[];
  sums: MoneySums;
}

/** Where a document that can't be saved is wrong. */
export type MoneyProblem = Problem<'partner' | 'worker' | 'money' | 'balance' | 'lines'>;

/** Follow from the lines and the account rows. */
interface MoneySums {
  /** Owed on the lines. */
  money: number;
  fund: number;
  fees: number;
  /** What the lines take of this receipt or payment. */
  payableMoney: number;
  /** Through the cash accounts. */
  paidMoney: number;
}

const noSums: MoneySums = { money: 0, fund: 0, fees: 0, payableMoney: 0, paidMoney: 0 };

export const emptyMoneyDocument = <Line extends SettlementLine>(
  header: MoneyDocument['header'] = {},
): MoneyDocument<Line> => ({
  header,
  lines: [],
  accounts: [accountRow()],
  vouchers: [],
  sums: noSums,
});

export function moneyTotals<Line extends SettlementLine>(document: MoneyDocument<Line>): MoneyDocument<Line> {
  const { lines, accounts } = document;
  return {
    ...document,
    sums: {
      money: sumOf(lines, ({ money }) => money),
      fund: sumOf(lines, ({ fund }) => fund),
      fees: sumOf(lines, ({ fees }) => fees),
      payableMoney: sumOf(lines, ({ payableMoney }) => payableMoney),
      paidMoney: sumOf(accounts, ({ money }) => money),
    },
  };
}

/** What a receipt or payment leaves of its lines. Without any there is nothing to discount. */
export const leftToPay = ({ header, lines, sums }: MoneyDocument): number =>
  exact(sums.payableMoney - (lines.length > 0 ? numberOf(header.discount) : 0) - sums.paidMoney);

/** What a statement leaves its partner to pay. */
export const leftToSettle = ({ header, sums }: MoneyDocument): number =>
  exact(sums.money - numberOf(header.discount) - sums.fund - sums.fees);

/** Documents that are there already stay as they are. */
export const withPicked = <Line extends SettlementLine>(
  lines: readonly Line[],
  picked: readonly Line[],
): Line[] => [
  ...lines,
  ...picked.filter((document) => !lines.some((line) => isSameDocument(line, document))),
];

/** Documents of two partners never stand together. */
export function withPartner<Line extends SettlementLine>(
  document: MoneyDocument<Line>,
  { id, name }: { id?: number; name?: string },
): MoneyDocument<Line> {
  const same = id === document.header.partnerId;
  return {
    ...document,
    header: { ...document.header, partnerId: id, partnerName: name },
    lines: same ? document.lines : [],
  };
}
