import { useCallback } from 'react';
import { apiRequest } from '@/core/api';
import { GrowingListView, useGrowingList } from '@/core/lists';
import { useHeader, useRouteParams } from '@/core/nav';
import { openSheet, Page } from '@/core/ui';
import type { VisitRecord } from '../../../rules/visits/visitRecord';
import { CommentSheet } from './CommentSheet';
import { VisitCard } from './VisitCard';

/** Every visit of a salesman on one day, in the service's order. */
export default function DailyVisitDetailScreen() {
  const { workerId = 0, visitDate = '', workerName = '' } = useRouteParams<'当日拜访详情'>();
  useHeader({ title: `${workerName}${visitDate}拜访详情` });
  const list = useGrowingList<VisitRecord, undefined, VisitRecord[]>({
    load: () => apiRequest('/visiting/daily/detail/list', { visitDate, workerId }),
    growOn: 'never',
    pull: 'none',
  });
  const { change } = list;
  const comment = useCallback(
    (visit: VisitRecord) => {
      const saved = (commentText: string) =>
        change((visits) => visits.map((one) => (one.id === visit.id ? { ...one, commentText } : one)));
      openSheet((close) => <CommentSheet visit={visit} onSaved={saved} onClose={close} />);
    },
    [change],
  );
  return (
    <Page scroll={false}>
      <GrowingListView
        list={list}
        row={(visit) => <VisitCard visit={visit} onComment={comment} />}
        footer="全部加载了"
      />
    </Page>
  );
}
