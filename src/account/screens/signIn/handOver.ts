import { login_storageName } from '@/core/constants';
import { dispatch, type LoginRecord, logout, tokenAnswered } from '@/core/login';
import { forgetUser, readLoginRecord, unsentRecords } from '@/core/storage';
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

/** Who used this device last, if that was somebody else. */
async function anotherThan(loginPhone: string): Promise<LoginRecord | undefined> {
  const last = await readLoginRecord(login_storageName);
  return last?.loginPhone === loginPhone ? undefined : last;
}

/**
 * Asks before a sign-in empties what another user has not sent yet. To be asked while the service knows nobody else:
 * meanwhile his work would leave in the name of the next one.
 */
export async function mayFollow(loginPhone: string): Promise<boolean> {
  const last = await anotherThan(loginPhone);
  if (!last) return true;
  const { isLeftBy, unsentWork } = await import('@/offline_store');
  // Nobody could empty them since he left: they are his again.
  const offline = (await isLeftBy(loginPhone)) ? 0 : await unsentWork();
  const text = lossOf(last, { offline, records: await unsentRecords() });
  if (text && !(await confirm({ text, danger: true }))) return false;
  // The last user's sign-in may have left while the question stood, as when the network came back.
  await tokenAnswered();
  return true;
}

/** Whoever signs in after another user finds nothing of him. */
export async function handOver({ loginPhone }: LoginRecord): Promise<void> {
  const last = await anotherThan(loginPhone);
  if (!last) return;
  dispatch(logout());
  const { isLeftBy, leaveOfflineData, markLeft, unmarkLeft } = await import('@/offline_store');
  const his = await isLeftBy(loginPhone);
  // The client may end at any moment: by the time that the device is the next one's, nobody reads what the last one left.
  if (!his) await markLeft(last.loginPhone);
  await forgetUser(loginPhone);
  await (his ? unmarkLeft() : leaveOfflineData(last.loginPhone));
}
