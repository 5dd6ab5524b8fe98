import type { SqlValue } from '@/core/ports/database';

/** A piece of a statement and the values of its question marks. */
export interface Condition {
  sql: string;
  values: readonly SqlValue[];
}

export const where = (sql: string, ...values: SqlValue[]): Condition => ({ sql, values });

/** Ids that travel as one value. */
export const anyOf = (column: string, ids: readonly SqlValue[]): Condition =>
  where(`${column} in (select value from json_each(?))`, JSON.stringify(ids));

/** The text stands somewhere in one of the columns. */
export const holds = (text: string, ...columns: string[]): Condition =>
  where(columns.map((column) => `${column} like ?`).join(' or '), ...columns.map(() => `%${text}%`));

/** At least one of the conditions. */
export const either = (...conditions: readonly Condition[]): Condition =>
  where(conditions.map(({ sql }) => `(${sql})`).join(' or '), ...conditions.flatMap(({ values }) => values));

/** All conditions that a question has; what it leaves out is false, 0, "" or nothing. */
export function every(...conditions: readonly (Condition | false | 0 | '' | null | undefined)[]): Condition {
  const given = conditions.filter((one): one is Condition => Boolean(one));
  const sql = given.map((one) => `(${one.sql})`).join(' and ');
  return where(sql || 'true', ...given.flatMap(({ values }) => values));
}
