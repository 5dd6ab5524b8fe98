/*
 * Shows one announcement of the company as an article, with its state behind the title: a valid
 * one called A reads "A （正在发布）", any other "A （已结束）". Without a title only the state is left.
 */
import { apiRequest } from '@/core/api';
import { StoredRecord, useRecord } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { isValid } from '../../rules/posts';
import { ArticlePage } from '../portal/ArticlePage';

export default function CircleAnnouncementDetailScreen() {
  const { id } = useRouteParams<'公告详情(商圈)'>();
  const record = useRecord(() => apiRequest('/business/circle/anouncement/detail', { id }));
  return (
    <StoredRecord record={record}>
      {(announcement) => (
        <ArticlePage
          title={`${announcement.title ?? ''} ${isValid(announcement) ? '（正在发布）' : '（已结束）'}`}
          times={[announcement.firstReleaseTime]}
          content={announcement.content}
        />
      )}
    </StoredRecord>
  );
}
