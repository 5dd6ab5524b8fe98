import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { useSubmit } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { offerActions } from '@/core/records';
import { refresh } from '@/core/refresh';
import { alertBox, scrollableAlert } from '@/core/ui';
import type { DistributorInspection } from '../../rules/distributor/application';
import { unitStatus } from '../../rules/units';
import { InspectionCard } from './InspectionCard';
import { InspectionList } from './InspectionList';
import { ReasonDialog } from './ReasonDialog';
import { useInspections } from './useInspections';

interface Verdict {
  id: number;
  ok: 1 | 2;
  auditNote: string;
}

/** Passes or rejects the displays of an application one by one. */
export default function DistributorDisplayAuditScreen() {
  const { id = 0, displayId } = useRouteParams<'displayapplyaudit'>();
  const inspections = useInspections({ id, displayId });
  const [rejected, setRejected] = useState<DistributorInspection>();
  /** As they were typed: a refused verdict is given again with the same. */
  const [reasons] = useState(() => new Map<number, string>());
  const { submit } = useSubmit({
    rowOf: (verdict: Verdict) => verdict.id,
    send: (_, { id: unit, ok, auditNote }) =>
      apiRequest('/display/apply/distributor/audit/save', { displayApplyId: id, ok, ids: [unit], auditNote }),
    refuse: (words) => {
      scrollableAlert('警告', words);
      // A colleague may have been faster.
      void inspections.list.reload();
    },
    on: {
      0: (_, { id: unit, ok }) => {
        alertBox({ title: '提示', text: '审核通过已完成!' });
        const status = ok === 1 ? unitStatus.toSettle : unitStatus.rejected;
        inspections.list.change((rows) => rows.map((row) => (row.id === unit ? { ...row, status } : row)));
        refresh('经销商陈列');
      },
    },
  });
  const judge = ({ id: unit, status = 0 }: DistributorInspection, ok: 1 | 2, auditNote = '') => {
    if (status < unitStatus.toSettle) void submit({ id: unit, ok, auditNote });
    else alertBox({ title: '警告', text: '已经审核或结算，不能再次审核!' });
  };
  const offer = (row: DistributorInspection) =>
    offerActions(
      row.code,
      (row.status ?? 0) > unitStatus.toSettle
        ? []
        : [
            { text: '通过', run: () => judge(row, 1) },
            { text: '驳回', danger: true, run: () => setRejected(row) },
          ],
    );
  return (
    <>
      <InspectionList
        inspections={inspections}
        row={(row) => <InspectionCard inspection={row} onPress={() => void offer(row)} />}
      />
      {rejected && (
        <ReasonDialog
          start={reasons.get(rejected.id)}
          onCancel={() => setRejected(undefined)}
          onConfirm={(reason) => {
            setRejected(undefined);
            reasons.set(rejected.id, reason);
            judge(rejected, 2, reason);
          }}
        />
      )}
    </>
  );
}
