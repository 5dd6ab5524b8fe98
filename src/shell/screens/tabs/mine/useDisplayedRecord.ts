import { useCallback, useEffect, useRef, useState } from 'react';
import { lxkd_loginStorgeName } from '@/core/constants';
import { getLoginState, type LoginRecord, useAnyAction, useLogin } from '@/core/login';
import { readLoginRecord } from '@/core/storage';
import { getOfflineInfo } from '@/offline_store/getOfflineInfo';

/** The signed-in user; after a network loss, until the next action, the one whose offline data this device holds. */
export function useDisplayedRecord(): Partial<LoginRecord> {
  const signedIn = useLogin(({ login }) => login);
  const [offline, setOffline] = useState<Partial<LoginRecord>>();
  const actions = useRef(0);
  const showOffline = useCallback(async () => {
    const asked = actions.current;
    const { status, hasData } = await getOfflineInfo();
    if (!status || !hasData) return;
    const stored = await readLoginRecord(lxkd_loginStorgeName);
    if (asked === actions.current) setOffline(stored ?? {});
  }, []);
  useEffect(() => {
    if (getLoginState().offlineStatus === 0) void showOffline();
  }, [showOffline]);
  useAnyAction((action) => {
    actions.current += 1;
    setOffline(undefined);
    if (action.type === 'setOfflineStatus' && action.payload.offlineStatus === 0) void showOffline();
  });
  return offline ?? signedIn;
}
