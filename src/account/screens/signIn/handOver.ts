import { login_storageName } from '@/core/constants';
import type { LoginRecord } from '@/core/login';
import { readLoginRecord } from '@/core/storage';
import { confirm } from '@/core/ui';

/**
 * Whoever signs in after another user finds nothing of his. `refused` when what that one has not sent yet shall stay.
 */
export async function handOver(next: Partial<LoginRecord>): Promise<'same user' | 'next user' | 'refused'> {
  const last = await readLoginRecord(login_storageName);
  if (!last || last.loginPhone === next.loginPhone) return 'same user';
  const { deleteSqliteTable, unsentWork } = await import('@/offline_store');
  const unsent = await unsentWork();
  // Another page of the browser holds the data, or they are damaged: nobody knows what would be lost.
  if (unsent === undefined) return 'next user';
  const text = `${last.realname ?? last.loginPhone}还有${unsent}条离线数据没有上传，继续登录将清空这些数据。是否继续？`;
  if (unsent > 0 && !(await confirm({ text, danger: true }))) return 'refused';
  await deleteSqliteTable();
  return 'next user';
}
