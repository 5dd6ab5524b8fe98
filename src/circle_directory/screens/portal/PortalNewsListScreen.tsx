import { apiRequest } from '@/core/api';
import { openRoute } from '@/core/nav';
import { RecordList } from '@/core/records';
import { byTens } from '../growth';
import { Headline } from './Headline';

export default function PortalNewsListScreen() {
  return (
    <RecordList
      growth={{ ...byTens, start: 10 }}
      load={({ size }) => apiRequest('/portal/index/information/list', { currentPage: 1, pageSize: size })}
      facts={({ title, startDate = '', endDate = '' }) => (
        <Headline title={title} by={`${startDate} - ${endDate}`} />
      )}
      onOpen={({ id }) => openRoute('资讯详情', { id })}
      back={null}
    />
  );
}
