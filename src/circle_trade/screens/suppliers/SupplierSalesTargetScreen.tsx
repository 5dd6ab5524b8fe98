import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { useSubmit } from '@/core/forms';
import { byTens, GrowingListView, useGrowingList } from '@/core/lists';
import { useRouteParams } from '@/core/nav';
import { RecordCard, type RecordFacts } from '@/core/records';
import { DateCell, Group, Page, toast } from '@/core/ui';
import { achievementRate, isConfirmed, type SupplierSalesTarget, targetKind } from '../../rules/supplier';

const facts = (target: SupplierSalesTarget, index: number): RecordFacts => ({
  lines: [
    [
      { label: '序号：', value: index + 1 },
      { label: '时间：', value: target.targetTime, as: 'word' },
      {
        label: '状态：',
        value: isConfirmed(target) ? '已确认' : '待确认',
        as: isConfirmed(target) ? 'done' : 'waiting',
      },
    ],
    [
      { label: '目标类型：', value: targetKind(target), as: 'word' },
      { label: '达成率(%)：', value: achievementRate(target), as: 'number' },
    ],
    [
      { label: '目标额(万)：', value: target.targetMoney, as: 'number' },
      { label: '已达成(万)：', value: target.achievement, as: 'number' },
    ],
    [
      { label: '同比增长：', value: target.growth },
      { label: '业务员：', value: target.worker },
      { label: '营销部门：', value: target.partment },
    ],
  ],
});

/** What a supplier expects the signed-in company to sell, and how far it has come. */
export default function SupplierSalesTargetScreen() {
  const { supplierId = null } = useRouteParams<'销售目标'>();
  const [year, setYear] = useState('');
  const list = useGrowingList<SupplierSalesTarget, string>({
    ...byTens,
    start: 10,
    filters: year,
    load: ({ size, filters }) =>
      apiRequest('/business/circle/sale/target/list', {
        currentPage: 1,
        pageSize: size,
        yearValue: filters ? Number(filters) : null,
        type: null,
        supplierCompanyId: supplierId,
      }),
  });
  const { submit } = useSubmit({
    ask: () => ({ title: '提示', text: '确认目标么？' }),
    send: async (_, id: number) => {
      // The next target can't be confirmed before the answer: its question would lead nowhere.
      const sent = toast.blocking();
      const reply = await apiRequest('/business/circle/sale/target/confirm', { id });
      sent();
      const confirmed = reply.code === 0 ? (reply.item ?? []).map(Number) : [];
      list.change((rows) => rows.map((row) => (confirmed.includes(row.id) ? { ...row, status: 1 } : row)));
      return reply;
    },
  });
  return (
    <Page
      scroll={false}
      head={
        <Group>
          <DateCell label="年份" mode="year" value={year} onPick={setYear} />
        </Group>
      }
    >
      <GrowingListView
        list={list}
        row={(row, index) => (
          <RecordCard row={row} index={index} facts={facts} onPress={({ id }) => submit(id)} />
        )}
      />
    </Page>
  );
}
