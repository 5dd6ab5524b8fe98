import { exact, type NumberLike, numberOf, toFixed } from '@/core/numbers';

/** A business document under a receipt, a payment or a statement. Amounts of a return are below 0. */
export interface SettlementLine {
  businessId: number;
  busiCode?: string;
  type?: number;
  subType?: number;
  status?: number;
  financialStatus?: number;
  createdTime?: string;
  note?: string;
  busiTotalAmount: number;
  busiDiscount: number;
  /** Settled before. */
  busiReceived: number;
  /** Deducted before; statements tell it apart from what was paid. */
  preFund?: number;
  preFees?: number;
  /** Owed before the deductions that are typed here. */
  premoney: number;
  /** Owed as the line shows it. */
  money: number;
  /** The deductions, as typed. */
  fund: NumberLike;
  fees: NumberLike;
  /** What is paid for the document now, as typed; statements take no money. */
  payableMoney?: NumberLike;
  /** The deductions can only be read. */
  fixed: boolean;
}

/** What a user types into a line. */
export interface TypedAmount {
  field: 'fund' | 'fees' | 'payableMoney';
  text: string;
}

/**
 * Whether two lines stand for the same document. Statements are numbered apart from the documents that they gather, so
 * that an id can stand for one of each; their codes then differ.
 */
export const isSameDocument = (one: SettlementLine, other: SettlementLine): boolean =>
  one.businessId === other.businessId &&
  (!one.busiCode || !other.busiCode || one.busiCode === other.busiCode);

export const financialState = { open: 1, settled: 4 } as const;

/** From then on what was paid on a document counts. One that names no state is booked. */
export const isBooked = (state?: number | null): boolean => !(numberOf(state ?? 2) < 2);

export const cents = (amount: number): number => toFixed(exact(amount));

export const sum = (...amounts: readonly NumberLike[]): number =>
  exact(amounts.reduce<number>((total, amount) => total + numberOf(amount), 0));

export const sumOf = <Row>(rows: readonly Row[], amount: (row: Row) => NumberLike): number =>
  sum(...rows.map(amount));

/** Turns the amounts of a return round; a 0 stays one. */
export const signed = (returned: boolean) => (amount: number) => (returned ? 0 - amount : amount);
