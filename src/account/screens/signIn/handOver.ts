import { login_storageName, login_storageTokenName } from '@/core/constants';
import { dispatch, type LoginRecord, logout } from '@/core/login';
import { forgetUser, readLoginRecord, removeStorage, unsentRecords } from '@/core/storage';
import { confirm } from '@/core/ui';

/** What the last user is about to lose, if anything. `offline` is undefined when nobody can tell. */
function lossOf(
  { realname, loginPhone }: LoginRecord,
  { offline, records }: { offline?: number; records: number },
): string | undefined {
  const name = realname ?? loginPhone;
  // Another page of the browser holds the data, or they are damaged.
  if (offline === undefined)
    return `暂时无法读取${name}的离线数据，其中可能还有单据没有上传，继续登录将清空这些数据。是否继续？`;
  const unsent = offline + records;
  return unsent > 0
    ? `${name}还有${unsent}条离线数据没有上传，继续登录将清空这些数据。是否继续？`
    : undefined;
}

/** False when what the last user has not sent yet shall stay. */
async function emptyOfflineData(last: LoginRecord, next: LoginRecord): Promise<boolean> {
  const { isLeftBy, leaveOfflineData, unmarkLeft, unsentWork } = await import('@/offline_store');
  // Nobody could empty them since he left: they are his again.
  const his = await isLeftBy(next.loginPhone);
  const offline = his ? 0 : await unsentWork();
  const text = lossOf(last, { offline, records: await unsentRecords() });
  if (text && !(await confirm({ text, danger: true }))) return false;
  await (his ? unmarkLeft() : leaveOfflineData(last.loginPhone));
  return true;
}

/** Whoever signs in after another user finds nothing of his. False when what that one has not sent yet shall stay. */
export async function handOver(next: LoginRecord): Promise<boolean> {
  const last = await readLoginRecord(login_storageName);
  if (!last || last.loginPhone === next.loginPhone) return true;
  // The service knows the next one already: no other page of the browser may go on as the last one meanwhile.
  removeStorage(login_storageTokenName);
  if (!(await emptyOfflineData(last, next))) return false;
  dispatch(logout());
  await forgetUser();
  return true;
}
