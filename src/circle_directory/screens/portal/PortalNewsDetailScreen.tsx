/*
 * Shows a news item as an article with two small lines, its period and its first release. The dash
 * stays when a date is missing: a start S alone reads "S - ".
 */
import { apiRequest } from '@/core/api';
import { StoredRecord, useRecord } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { ArticlePage } from './ArticlePage';

export default function PortalNewsDetailScreen() {
  const { id } = useRouteParams<'资讯详情'>();
  const record = useRecord(() => apiRequest('/portal/index/information/detail', { id }));
  return (
    <StoredRecord record={record}>
      {({ title, startDate = '', endDate = '', firstReleaseTime, content }) => (
        <ArticlePage
          title={title}
          times={[`${startDate} - ${endDate}`, firstReleaseTime]}
          content={content}
        />
      )}
    </StoredRecord>
  );
}
