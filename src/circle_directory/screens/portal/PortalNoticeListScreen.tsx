/*
 * Lists the portal's notices and opens the one pressed. Titles may take two lines here, and just
 * the start date stands below; no search text is sent.
 */
import { apiRequest } from '@/core/api';
import { byTens, quiet } from '@/core/lists';
import { openRoute } from '@/core/nav';
import { RecordList } from '@/core/records';
import { Headline } from './Headline';

export default function PortalNoticeListScreen() {
  return (
    <RecordList
      behaviour={{ ...byTens, ...quiet, start: 10 }}
      load={({ size }) => apiRequest('/portal/index/notice/list', { currentPage: 1, pageSize: size })}
      facts={({ title, startDate }) => <Headline title={title} lines={2} by={startDate} />}
      onOpen={({ id }) => openRoute('公告详情', { id })}
      back={null}
    />
  );
}
