/*
 * Fetches one announcement by the id in the route and shows its title, period and content as an
 * article once the record is there.
 */
import { ArticlePage } from '@/circle_directory';
import { apiRequest } from '@/core/api';
import { StoredRecord, useRecord } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { refresh } from '@/core/refresh';
import { periodOf } from '../../rules/announcement';

/** One announcement; opening it tells the service that it was read. */
export default function SupplierAnnouncementDetailScreen() {
  const { id = 0 } = useRouteParams<'供货商公告详情'>();
  const record = useRecord(async () => {
    // Without a positive id nothing is requested.
    if (!(id > 0)) return { code: 0 };
    const reply = await apiRequest('/business/circle/supplier/announcement/detail', { id });
    // `useUnreadAnnouncements` listens under this same name, so its counts are loaded again after
    // a successful opening.
    if (reply.code === 0) refresh('供货商公告');
    return reply;
  }, id);
  return (
    <StoredRecord record={record}>
      {(announcement) => (
        <ArticlePage
          title={`${announcement.title ?? ''} `}
          times={[periodOf(announcement)]}
          content={announcement.content}
        />
      )}
    </StoredRecord>
  );
}
