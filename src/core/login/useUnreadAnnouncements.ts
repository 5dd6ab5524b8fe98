import { useCallback, useEffect, useState } from 'react';
import { type ApiResult, apiRequest } from '../api';
import type { UnreadAnnouncements } from './contract';
import { useRefresh } from './hooks';

type UnreadBySupplier = ReadonlyMap<number, number>;

const none: UnreadBySupplier = new Map();

/** How many announcements of each supplier the user has not opened; none when the service does not say. */
export function useUnreadAnnouncements(): { unread: UnreadBySupplier; loadUnread: () => Promise<void> } {
  const [unread, setUnread] = useState(none);
  const loadUnread = useCallback(async () => {
    const reply: ApiResult & { list?: UnreadAnnouncements[] } = await apiRequest(
      '/business/circle/supplier/announcement/unread/list',
      {},
    );
    const counts = new Map<number, number>();
    for (const { supplierId, num = 0 } of (reply.code === 0 && reply.list) || []) {
      counts.set(supplierId, (counts.get(supplierId) ?? 0) + num);
    }
    setUnread(counts);
  }, []);
  useEffect(() => {
    void loadUnread();
  }, [loadUnread]);
  useRefresh('供货商公告', loadUnread);
  return { unread, loadUnread };
}
