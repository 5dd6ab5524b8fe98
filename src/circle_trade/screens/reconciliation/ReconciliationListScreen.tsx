/*
 * Lists the reconciled months of one supplier, newest request settings coming from a month picker
 * in the head. The picked month is the list's filter, and pressing a card opens that month's own
 * screen with the row's fields as route parameters.
 */
import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { byTens, GrowingListView, useGrowingList } from '@/core/lists';
import { openRoute, useRouteParams } from '@/core/nav';
import { toFixed } from '@/core/numbers';
import { RecordCard, type RecordFacts } from '@/core/records';
import { DateCell, Group, Page } from '@/core/ui';
import { listedStatus, type MonthlyReconciliation, sumOf } from '../../rules/reconciliation';

/**
 * `index` counts from zero, so the first card shows number 1. A status other than 2 or 3 is drawn
 * as waiting.
 */
const facts = (month: MonthlyReconciliation, index: number): RecordFacts => ({
  name: { label: '月份：', value: month.reconMonth },
  amount: { label: '合计：', value: sumOf(month) },
  lines: [
    [
      { label: '序号：', value: index + 1 },
      {
        label: '对账状态：',
        value: listedStatus(month.status),
        as: month.status === 2 ? 'done' : month.status === 3 ? 'warning' : 'waiting',
      },
    ],
    [
      { label: '资金余额：', value: toFixed(month.lastMoney), as: 'number' },
      { label: '费用余额：', value: toFixed(month.lastCost), as: 'number' },
    ],
    [{ label: '定向预收款期末余额：', value: toFixed(month.lastOrientMoney), as: 'number' }],
  ],
  note: { label: '备注：', value: month.reason, whole: true },
});

/** The months that a supplier has closed for the signed-in company. */
export default function ReconciliationListScreen() {
  // Without a supplier in the route the id is 0, which the request below sends as null.
  const { supplierId = 0 } = useRouteParams<'对账列表'>();
  const [month, setMonth] = useState('');
  const list = useGrowingList<MonthlyReconciliation, string>({
    ...byTens,
    start: 10,
    filters: month,
    events: '对账列表',
    // The page stays 1 and the size does the growing: a size of 30 asks for the first 30 months in
    // one answer, so the reply stands for the whole list and not for a part to append.
    load: ({ size, filters }) =>
      apiRequest('/business/circle/reconciliation/list', {
        currentPage: 1,
        pageSize: size,
        month: filters || null,
        status: null,
        supplierId: supplierId || null,
      }),
  });
  // The supplier's id is put after the row's fields when a month is opened, so the id from this
  // route wins over one in the row.
  return (
    <Page
      scroll={false}
      head={
        <Group>
          <DateCell label="月份" mode="month" value={month} onPick={setMonth} />
        </Group>
      }
    >
      <GrowingListView
        list={list}
        row={(row, index) => (
          <RecordCard
            row={row}
            index={index}
            facts={facts}
            onPress={(chosen) => openRoute('月份对账', { ...chosen, supplierId })}
          />
        )}
      />
    </Page>
  );
}
