/*
 * Lists the portal's news with the period of each item and opens the one pressed. There is no
 * search: `load` uses only the size and asks for page 1 each time.
 */
import { apiRequest } from '@/core/api';
import { byTens, quiet } from '@/core/lists';
import { openRoute } from '@/core/nav';
import { RecordList } from '@/core/records';
import { Headline } from './Headline';

export default function PortalNewsListScreen() {
  return (
    <RecordList
      behaviour={{ ...byTens, ...quiet, start: 10 }}
      load={({ size }) => apiRequest('/portal/index/information/list', { currentPage: 1, pageSize: size })}
      facts={({ title, startDate = '', endDate = '' }) => (
        <Headline title={title} by={`${startDate} - ${endDate}`} />
      )}
      onOpen={({ id }) => openRoute('资讯详情', { id })}
      back={null}
    />
  );
}
