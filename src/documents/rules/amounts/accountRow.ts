import { randomString } from '@/core/numbers';
import type { AccountRow } from './moneyTypes';

/** An account row as the screens hold it. */
export function accountRow(fields: Partial<Omit<AccountRow, 'key'>> = {}): AccountRow {
  return { money: '', ...fields, key: randomString(10) };
}

/** Prepaid documents take no cash: what was typed must not count while its rows are hidden. The first account stays. */
export function withoutCash(rows: readonly AccountRow[]): AccountRow[] {
  return rows.slice(0, 1).map((row) => ({ ...row, money: '' }));
}
