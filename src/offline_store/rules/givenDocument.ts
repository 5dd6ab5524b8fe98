import { type NumberLike, numberOf, toFixed } from '@/core/numbers';
import type { ColumnOf } from '../schema/rows';
import type { TableName } from '../schema/tables';

/** A row as a screen hands it over: amounts may still be the text that was typed. */
type Given<Table extends TableName> = { readonly [Column in ColumnOf<Table>]?: NumberLike | boolean };

export type GivenHeader = Given<'business'>;
export type GivenLine = Given<'business_item'>;
export type GivenAccount = Given<'business_account'>;

const figure = (value: NumberLike | boolean) => numberOf(value === true ? 1 : value || 0);
export const figureOf = (row: object, field: string): number =>
  figure((row as Record<string, NumberLike | boolean>)[field]);

const total = (amounts: readonly number[]) =>
  toFixed(
    amounts.reduce((sum, amount) => sum + amount, 0),
    6,
  );

/**
 * What lines are worth: by the price of a basic unit, which was cut to four digits, and by the price of the unit that
 * they were sold in. A case of 12 at 100 is 99.9996 and 100.
 */
export function worthOf(lines: readonly GivenLine[]): { basic: number; sold: number } {
  const basic = (line: GivenLine) => figure(line.price) * figure(line.basicNumber);
  return {
    basic: total(lines.map(basic)),
    sold: total(
      lines.map((line) => {
        const sold = figure(line.reservedNumber5) * figure(line.number);
        return figure(line.gift) !== 1 && sold ? sold : basic(line);
      }),
    ),
  };
}

export const moneyOf = (accounts: readonly GivenAccount[]): number =>
  total(accounts.map(({ money }) => figure(money)));

/** The amounts of a document as numbers; what it does not carry stays out. */
export function amountsOf(document: object, fields: readonly string[]): Record<string, number> {
  return Object.fromEntries(
    fields.filter((field) => field in document).map((field) => [field, figureOf(document, field)]),
  );
}

/** Texts with the condition under which they speak; the first one does. */
export const firstWords = (problems: readonly (readonly [wrong: unknown, words: string])[]) =>
  problems.find(([wrong]) => wrong)?.[1];
