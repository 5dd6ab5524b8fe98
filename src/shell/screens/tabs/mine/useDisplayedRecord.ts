import { useCallback, useEffect, useState } from 'react';
import { lxkd_loginStorgeName } from '@/core/constants';
import { getLoginState, type LoginRecord, useAnyAction } from '@/core/login';
import { readLoginRecord } from '@/core/storage';
import { getOfflineInfo } from '@/offline_store';

/** The signed-in user; without a network the one whose offline data this device holds. */
export function useDisplayedRecord(): Partial<LoginRecord> {
  const [record, setRecord] = useState(() => getLoginState().login);
  const showOffline = useCallback(async () => {
    const { status, hasData } = await getOfflineInfo();
    if (status && hasData) setRecord((await readLoginRecord(lxkd_loginStorgeName)) ?? {});
  }, []);
  useEffect(() => {
    if (getLoginState().offlineStatus === 0) void showOffline();
  }, [showOffline]);
  useAnyAction((action) => {
    setRecord(getLoginState().login);
    if (action.type === 'setOfflineStatus' && action.payload.offlineStatus === 0) void showOffline();
  });
  return record;
}
