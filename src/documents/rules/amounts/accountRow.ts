import { randomString } from '@/core/numbers';
import type { AccountRow } from './moneyTypes';

/** An account row as the screens hold it. */
export function accountRow(fields: Partial<Omit<AccountRow, 'key'>> = {}): AccountRow {
  return { money: '', ...fields, key: randomString(10) };
}
