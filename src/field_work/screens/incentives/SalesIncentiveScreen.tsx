import { useState } from 'react';
import { type ApiResult, answerCodes, apiRequest } from '@/core/api';
import { pageSizeNum } from '@/core/constants';
import { getTypeName, jlTP } from '@/core/dictionaries';
import { useLock } from '@/core/forms';
import { openRoute } from '@/core/nav';
import { type RecordFacts, RecordList, type RecordsQuery } from '@/core/records';
import { toast } from '@/core/ui';
import {
  auditStates,
  type IncentiveStatistic,
  planTypes,
  type UnsettledEntry,
} from '../../rules/incentives/incentive';
import { UnsettledSheet } from './UnsettledSheet';

const audited = 1;

const load = ({ text, size }: RecordsQuery) =>
  apiRequest('/excitation/statistic/month/list', {
    condition: text,
    currentPage: 1,
    pageSize: size,
    workerIds: [],
  });

/** Settled statistics have no name here. */
const stateName = (status: number) => (status === 2 ? '' : (auditStates[status] ?? ''));

const facts = (row: IncentiveStatistic): RecordFacts => ({
  name: { label: '业务员：', value: row.workerName },
  amount: { label: '统计金额(元)：', value: row.money },
  lines: [
    [
      { label: '活动名称：', value: row.excitationPlanName, as: 'word' },
      { label: '状态：', value: stateName(row.status), as: row.status === audited ? 'done' : 'audit' },
    ],
    [
      { label: '营销部门 ：', value: row.departName },
      { label: '激励类型：', value: getTypeName(jlTP, row.type) },
    ],
    [
      { label: '活动时间：', value: row.statisticMonth },
      { label: '销售区域：', value: row.saleAreaName },
    ],
  ],
});

const title = ({ workerName, type, statisticMonth }: IncentiveStatistic) =>
  `${workerName} (${getTypeName(jlTP, type)} ${statisticMonth ?? ''}) `;

interface Unsettled {
  statistic: IncentiveStatistic;
  entries: UnsettledEntry[];
  reload: () => void;
}

/** What the salesmen earned month by month, to be audited. */
export default function SalesIncentiveScreen() {
  const { run, busy } = useLock();
  const [unsettled, setUnsettled] = useState<Unsettled>();

  /** One audit at a time. After one without an answer the list tells what became of it. */
  const change = (call: () => Promise<ApiResult<unknown>>, done: string, reload: () => void) =>
    run(async () => {
      const { code, msg } = await call();
      if (code === 0) {
        toast.success(done, 1000);
        setUnsettled(undefined);
      } else if (code !== answerCodes.toConfirm) toast.fail(msg ?? '');
      if (code === 0 || code === answerCodes.notReached) reload();
    });

  const audit = (statistic: IncentiveStatistic, forceApprove: 0 | 1, reload: () => void) =>
    change(
      async () => {
        const answer = await apiRequest('/excitation/statistic/check', { id: statistic.id, forceApprove });
        if (answer.code === answerCodes.toConfirm)
          setUnsettled({ statistic, entries: answer.item ?? [], reload });
        return answer;
      },
      '审核成功！',
      reload,
    );

  const details = ({ type }: IncentiveStatistic) =>
    type === planTypes.displays ? '终端奖励明细' : '业务奖励明细';

  return (
    <>
      <RecordList
        placeholder="业务区域、活动名称"
        growth={{ start: pageSizeNum, refused: { show: 'none' } }}
        load={load}
        facts={facts}
        title={title}
        actions={(row, { reload }) => [
          row.status === audited
            ? {
                text: '反审核',
                run: () =>
                  change(
                    () => apiRequest('/excitation/statistic/check/cancel', [row.id]),
                    '反审核成功！',
                    reload,
                  ),
              }
            : { text: '审核', run: () => audit(row, 0, reload) },
          { text: '明细', run: () => openRoute(details(row), row) },
        ]}
        back={null}
      />
      {unsettled && (
        <UnsettledSheet
          type={unsettled.statistic.type}
          entries={unsettled.entries}
          busy={busy}
          onClose={() => setUnsettled(undefined)}
          onForce={() => audit(unsettled.statistic, 1, unsettled.reload)}
        />
      )}
    </>
  );
}
