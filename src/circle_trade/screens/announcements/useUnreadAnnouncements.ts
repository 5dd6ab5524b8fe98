/*
 * Keeps a map from supplier id to the number of unread announcements, loaded on demand and again
 * whenever '供货商公告' is refreshed.
 */
import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { useRefresh } from '@/core/refresh';
import { useAnswer } from '@/core/useAnswer';

type UnreadBySupplier = ReadonlyMap<number, number>;

const none: UnreadBySupplier = new Map();

/** How many announcements of each supplier the user has not opened; none when the service does not say. */
export function useUnreadAnnouncements(): { unread: UnreadBySupplier; loadUnread: () => Promise<void> } {
  const [unread, setUnread] = useState(none);
  const loadUnread = useAnswer(true, {
    // Moves `list` to `item`, the key that `take` reads.
    ask: async () => {
      const { list, ...answer } = await apiRequest('/business/circle/supplier/announcement/unread/list', {});
      return { ...answer, item: list };
    },
    take: ({ code, item = [] }) => {
      const counts = new Map<number, number>();
      // Entries of one supplier add up: 2 and 3 give 5. A refused answer leaves an empty map,
      // which replaces the earlier counts.
      for (const { supplierId, num = 0 } of code === 0 ? item : []) {
        counts.set(supplierId, (counts.get(supplierId) ?? 0) + num);
      }
      setUnread(counts);
    },
  });
  useRefresh('供货商公告', loadUnread);
  return { unread, loadUnread };
}
