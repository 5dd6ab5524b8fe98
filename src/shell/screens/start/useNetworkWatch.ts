import { useEffect, useState } from 'react';
import { useLogin } from '@/core/login';
import { navigationRef, openRoute } from '@/core/nav';
import { watchNetwork } from '@/core/ports/network';
import { ofOneUser } from '@/core/storage';
import { confirm } from '@/core/ui';
import { getOfflineInfo } from '@/offline_store/getOfflineInfo';

const worksOffline = () =>
  navigationRef.isReady() && navigationRef.getCurrentRoute()?.name.startsWith('离线') === true;

let asking = false;
// A question that was open for the last user is never answered.
ofOneUser(() => {
  asking = false;
});

/** False while the banner about the missing network is due. Offers the offline mode when this device is ready for it. */
export function useNetworkWatch(): boolean {
  const [usable, setUsable] = useState(true);
  // Who has gone on without a network since it was lost needs no banner over his work.
  const working = useLogin(({ offlineSkip }) => offlineSkip.isLx === 1);
  useEffect(() => {
    let reports = 0;
    return watchNetwork(async (connected) => {
      const report = ++reports;
      if (connected) {
        setUsable(true);
        return;
      }
      const { isLogin, hasData, status } = await getOfflineInfo();
      // The network may have come back meanwhile.
      if (report !== reports) return;
      setUsable(false);
      // A connection that comes and goes must not pile up the same question, nor disturb who works without one already.
      if (asking || worksOffline() || !isLogin || !hasData || !status) return;
      asking = true;
      const enter = await confirm({ title: '提示', text: '检测到当前没有网络是否进入离线模式' });
      asking = false;
      if (enter) openRoute('离线应用');
    });
  }, []);
  return usable || working;
}
