import { login_storageName, login_storageTokenName } from '../constants';
import { fromJson } from '../json';
import { askOverWork } from '../nav/askToSignIn';
import { startAnew, watchOtherPages } from '../ports/otherPages';
import { inBackground, leaveStorage, storage } from '../storage';
import { autoSignIn } from './autoSignIn';
import { logout } from './loginReducer';
import { dispatch, getLoginState } from './loginStore';
import type { LoginRecord } from './types';

const phoneIn = (record: string) => fromJson<LoginRecord>(record)?.loginPhone;

function signedOutElsewhere(): void {
  const { logined, loginning, offlineSkip } = getLoginState();
  // Who works offline is asked once he comes back.
  if (!(logined || loginning) || offlineSkip.isLx === 1) return;
  dispatch(logout());
  if (logined) askOverWork();
}

async function followToken(): Promise<void> {
  // A page that slept hears of a sign-out late: signing out here then would end the next user's sign-in.
  const token = await storage.get(login_storageTokenName);
  const { logined, loginning } = getLoginState();
  if (!token) signedOutElsewhere();
  else if (!logined && !loginning) await autoSignIn();
}

/**
 * Follows the sign-in of the browser's other pages. When they sign another user in, this one starts anew as him and keeps
 * nothing of its user.
 */
export function followOtherPages(): () => void {
  const stop = [
    watchOtherPages(login_storageName, (before, now) => {
      if (!before || !now || phoneIn(before) === phoneIn(now)) return;
      stopAll();
      leaveStorage();
      startAnew();
    }),
    watchOtherPages(login_storageTokenName, () => inBackground(followToken())),
  ];
  const stopAll = () => {
    for (const one of stop) one();
  };
  return stopAll;
}
