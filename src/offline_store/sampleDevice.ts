import { lxkd_loginStorgeName } from '@/core/constants';
import { storage } from '@/core/storage';
import { putRows } from './schema/putRows';
import { emptyTables } from './schema/statements';
import type { TableName } from './schema/tables';
import { store } from './store';

/** For tests: a device on which worker 7 of company 1 signed in and synchronised these rows. */
export async function sampleDevice(rows: Partial<Record<TableName, readonly object[]>> = {}): Promise<void> {
  const record = { companyId: 1, workerId: 7, roleId: 2, realname: '李晓峰', loginPhone: '13800000002' };
  await storage.set(lxkd_loginStorgeName, JSON.stringify(record));
  await store.exec(emptyTables);
  for (const [table, own] of Object.entries(rows)) {
    const complete = own.map((row) => ({ companyId: 1, ...row }));
    await putRows(store, table as TableName, complete);
  }
}
