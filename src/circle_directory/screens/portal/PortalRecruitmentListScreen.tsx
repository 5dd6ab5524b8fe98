import { apiRequest } from '@/core/api';
import { openRoute } from '@/core/nav';
import { RecordList } from '@/core/records';
import { byTens } from '../growth';
import { Headline } from './Headline';

/** Companies that look for staff. */
export default function PortalRecruitmentListScreen() {
  return (
    <RecordList
      placeholder="搜索公告标题、关键字"
      growth={byTens}
      load={({ text, size }) =>
        apiRequest('/portal/index/recruit/list', { kw: text, currentPage: 1, pageSize: size })
      }
      facts={({ title, responsibility, company, time }) => (
        <Headline title={title} beside={responsibility} by={company} at={time} />
      )}
      onOpen={({ id }) => openRoute('招聘详情', { id })}
      back={null}
    />
  );
}
