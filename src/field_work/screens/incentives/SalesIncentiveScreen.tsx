/*
 * Lists the salesmen's monthly statistics and lets the user audit one or take its audit back. A
 * row's action hands the statistic and the list's reload to one of two submissions, which carry
 * both through to the answer so that success can refresh the list. An audit may instead be
 * answered with a call to confirm; its entries then open a sheet, from which the same step can be
 * sent again by force.
 */
import { useState } from 'react';
import { answerCodes, apiRequest } from '@/core/api';
import { pageSizeNum } from '@/core/constants';
import { getTypeName, jlTP } from '@/core/dictionaries';
import { useSubmit } from '@/core/forms';
import { quiet } from '@/core/lists';
import { openRoute } from '@/core/nav';
import { type RecordFacts, RecordList, type RecordsQuery } from '@/core/records';
import { toast, Waiting } from '@/core/ui';
import {
  auditStates,
  type IncentiveStatistic,
  planTypes,
  type UnsettledEntry,
} from '../../rules/incentives/incentive';
import { UnsettledSheet } from './UnsettledSheet';

const audited = 1;

/**
 * Asks for page 1 at the size the list wants, so an answer holds the rows from the top rather than
 * a further page.
 */
const load = ({ text, size }: RecordsQuery) =>
  apiRequest('/excitation/statistic/month/list', {
    condition: text,
    currentPage: 1,
    pageSize: size,
    workerIds: [],
  });

/** Settled statistics have no name here. */
const stateName = (status: number) => (status === 2 ? '' : (auditStates[status] ?? ''));

/**
 * Any status other than audited is styled as "audit", a settled one too, though its name is empty.
 */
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
  `${workerName ?? ''} (${getTypeName(jlTP, type)} ${statisticMonth ?? ''}) `;

/**
 * The submissions live outside the list, which gives its reload to the actions; so the reload
 * travels with the statistic.
 */
interface Step {
  statistic: IncentiveStatistic;
  reload: () => void;
}

/** What the salesmen earned month by month, to be audited. */
export default function SalesIncentiveScreen() {
  const [unsettled, setUnsettled] = useState<Step & { entries: UnsettledEntry[] }>();
  const audit = useSubmit({
    send: (_, { statistic, forceApprove }: Step & { forceApprove: 0 | 1 }) =>
      apiRequest('/excitation/statistic/check', { id: statistic.id, forceApprove }),
    on: {
      // Success may follow the first try or the forced one, so the sheet is closed in either case.
      0: (_, { reload }) => {
        setUnsettled(undefined);
        toast.success('审核成功！', 1000);
        reload();
      },
      // The step is kept along with its forceApprove of 0; the sheet's button spreads it and puts
      // 1 after it, which wins.
      [answerCodes.toConfirm]: ({ item = [] }, step) => setUnsettled({ ...step, entries: item }),
    },
  });
  const withdrawal = useSubmit({
    // This address takes a list of ids, so the single one is wrapped.
    send: (_, { statistic }: Step) => apiRequest('/excitation/statistic/check/cancel', [statistic.id]),
    on: {
      0: (_, { reload }) => {
        toast.success('反审核成功！', 1000);
        reload();
      },
    },
  });

  // The result is the name of the route to open, not a caption: display plans go to the terminal
  // screen, other types to the salesman's.
  const details = ({ type }: IncentiveStatistic) =>
    type === planTypes.displays ? '终端奖励明细' : '业务奖励明细';

  return (
    <>
      <RecordList
        placeholder="业务区域、活动名称"
        behaviour={{ start: pageSizeNum, ...quiet }}
        load={load}
        facts={facts}
        title={title}
        actions={(statistic, { reload }) => [
          statistic.status === audited
            ? { text: '反审核', run: () => withdrawal.submit({ statistic, reload }) }
            : { text: '审核', run: () => audit.submit({ statistic, reload, forceApprove: 0 }) },
          { text: '明细', run: () => openRoute(details(statistic), statistic) },
        ]}
        back={null}
      />
      {(audit.busy || withdrawal.busy) && <Waiting title="请稍等" />}
      {unsettled && (
        <UnsettledSheet
          type={unsettled.statistic.type}
          entries={unsettled.entries}
          busy={audit.busy}
          onClose={() => setUnsettled(undefined)}
          onForce={() => audit.submit({ ...unsettled, forceApprove: 1 })}
        />
      )}
    </>
  );
}
