/*
 * Lists the portal's recruitment posts, searched by the text typed, and opens the one pressed.
 * Unlike the portal's other lists it sets no `start` of its own, so that is left to the shared
 * sets.
 */
import { apiRequest } from '@/core/api';
import { byTens, quiet } from '@/core/lists';
import { openRoute } from '@/core/nav';
import { RecordList } from '@/core/records';
import { Headline } from './Headline';

/** Companies that look for staff. */
export default function PortalRecruitmentListScreen() {
  return (
    <RecordList
      placeholder="搜索公告标题、关键字"
      behaviour={{ ...byTens, ...quiet }}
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
