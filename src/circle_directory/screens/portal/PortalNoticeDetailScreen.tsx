/*
 * Loads the notice that the route names and shows it as an article, with the first release as the
 * only line under the title.
 */
import { apiRequest } from '@/core/api';
import { StoredRecord, useRecord } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { ArticlePage } from './ArticlePage';

export default function PortalNoticeDetailScreen() {
  const { id } = useRouteParams<'公告详情'>();
  const record = useRecord(() => apiRequest('/portal/index/notice/detail', { id }));
  return (
    <StoredRecord record={record}>
      {({ title, firstReleaseTime, content }) => (
        <ArticlePage title={title} times={[firstReleaseTime]} content={content} />
      )}
    </StoredRecord>
  );
}
