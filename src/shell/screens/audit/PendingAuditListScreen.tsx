import { useCallback, useMemo } from 'react';
import { apiRequest } from '@/core/api';
import { GrowingListView, ListSearch, quiet, useGrowingList } from '@/core/lists';
import { openRoute, useHeader, useRouteParams } from '@/core/nav';
import { RecordCard } from '@/core/records';
import { actionSheet, Page, toast } from '@/core/ui';
import { type AuditRow, auditKinds, type PendingAuditKind } from '../../rules/auditKinds';
import { auditFacts } from './auditFacts';

const rowsAtATime = 10;

async function offerAudit({ opens, idOf }: PendingAuditKind, row: AuditRow): Promise<void> {
  if ((await actionSheet({ title: row.code, actions: [{ text: '去审核' }] })) !== 0) return;
  const id = idOf(row);
  if (id > 0) openRoute(opens, { id });
  else toast.info('该订单未生成销售出库单，不能进行审核');
}

/** The documents of one kind that wait for audit. The audit itself happens in the document's own screen. */
export default function PendingAuditListScreen() {
  const { type } = useRouteParams<'待审核列表'>();
  const kind = auditKinds.find(({ label }) => label === type) ?? auditKinds[0];
  useHeader({ title: `${kind.label}待审核列表` });
  const list = useGrowingList<AuditRow>({
    load: ({ text, size }) =>
      apiRequest(kind.path, { currentPage: 1, pageSize: size, [kind.search]: text, ...kind.filter }),
    start: rowsAtATime,
    growWhile: 'always',
    growOn: 'both',
    search: { on: 'submit', trim: true, size: 'grow' },
    ...quiet,
  });
  const facts = useMemo(() => auditFacts(kind.cells), [kind]);
  const open = useCallback((row: AuditRow) => void offerAudit(kind, row), [kind]);
  return (
    <Page scroll={false} banner={<ListSearch list={list} placeholder="请输入搜索" />}>
      <GrowingListView list={list} row={(row) => <RecordCard row={row} facts={facts} onPress={open} />} />
    </Page>
  );
}
