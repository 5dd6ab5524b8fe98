import { useCallback, useEffect, useState } from 'react';
import { apiRequest } from '@/core/api';
import { getLoginState, useAnyAction } from '@/core/login';

const firstPage = { currentPage: 1, pageSize: 30, pageLimit: 1, messageType: 0 } as const;

/** Counted in the first page of messages, again after every action of the login state. */
export function useUnreadMessages() {
  const [unread, setUnread] = useState(0);
  const [loading, setLoading] = useState(false);
  const load = useCallback(async () => {
    if (!getLoginState().login.token) return;
    setLoading(true);
    const { code, item } = await apiRequest('/message/list', firstPage);
    setLoading(false);
    if (code === 0) setUnread((item?.list?.list ?? []).filter(({ readed }) => readed === 0).length);
  }, []);
  useEffect(() => {
    void load();
  }, [load]);
  useAnyAction(({ type }) => {
    if (type === 'logout') setUnread(0);
    void load();
  });
  return { unread, loading, load };
}
