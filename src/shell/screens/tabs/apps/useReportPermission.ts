import { useCallback, useEffect, useState } from 'react';
import { apiRequest } from '@/core/api';
import { getLoginState, useAnyAction } from '@/core/login';

/** Whether the user may look at the daily business report. */
export function useReportPermission(): boolean {
  const [allowed, setAllowed] = useState(false);
  const ask = useCallback(async () => {
    if (!getLoginState().logined) return;
    const { code, item } = await apiRequest('/permission/permission/permission/query', {
      module: '报表',
      moduleObject: '经营日报',
      operations: ['查看'],
    });
    setAllowed(code === 0 && Boolean(item?.canOperations?.length));
  }, []);
  useEffect(() => {
    void ask();
  }, [ask]);
  useAnyAction(({ type }) => {
    if (type === 'login') void ask();
    if (type === 'logout') setAllowed(false);
  });
  return allowed;
}
