import { lxkd_kqpzName, lxkd_loginStorgeName, lxkd_skipStorgeName } from '@/core/constants';
import type { OfflineChoice } from '@/core/login';
import { readJson } from '@/core/storage';

export interface OfflineInfo {
  code: 0;
  /** 1 when a user signed in on this device and did not sign out. */
  isLogin: 0 | 1;
  /** 1 when goods or customers were synchronised. */
  hasData: 0 | 1;
  /** 1 when offline order entry is switched on. */
  status: 0 | 1;
  skip: OfflineChoice | null;
}

/**
 * What this device holds for work without a network. Damaged or missing data counts as none; it never fails. The start
 * of the client reads this file and nothing else of this area.
 */
export async function getOfflineInfo(): Promise<OfflineInfo> {
  const [login, status, skip, held] = await Promise.all([
    readJson<object>(lxkd_loginStorgeName),
    readJson<boolean>(lxkd_kqpzName),
    readJson<OfflineChoice>(lxkd_skipStorgeName),
    import('./company/isHaveData').then(({ isHaveData }) => isHaveData()).catch(() => undefined),
  ]);
  return {
    code: 0,
    isLogin: login ? 1 : 0,
    hasData: held?.item ? 1 : 0,
    status: status === true ? 1 : 0,
    skip: skip ?? null,
  };
}
