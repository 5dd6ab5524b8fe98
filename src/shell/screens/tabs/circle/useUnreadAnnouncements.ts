import { useCallback, useEffect, useState } from 'react';
import { type ApiResult, apiRequest } from '@/core/api';
import type { UnreadAnnouncements } from '../../../contract';

/** How many announcements of his suppliers the user has not opened; none when the service does not say. */
export function useUnreadAnnouncements() {
  const [unread, setUnread] = useState(0);
  const loadUnread = useCallback(async () => {
    const reply: ApiResult & { list?: UnreadAnnouncements[] } = await apiRequest(
      '/business/circle/supplier/announcement/unread/list',
      {},
    );
    const bySupplier = reply.code === 0 ? (reply.list ?? []) : [];
    setUnread(bySupplier.reduce((total, { num = 0 }) => total + num, 0));
  }, []);
  useEffect(() => {
    void loadUnread();
  }, [loadUnread]);
  return { unread, loadUnread };
}
