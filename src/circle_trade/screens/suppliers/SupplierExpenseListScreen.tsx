import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { byTens, GrowingListView, ListSearch, useGrowingList, whileTyping } from '@/core/lists';
import { useRouteParams } from '@/core/nav';
import { RecordCard, type RecordFacts } from '@/core/records';
import { actionSheet, Page, ScopeButton } from '@/core/ui';
import { expenseFilters, expenseKind, expenseState, type SupplierExpense } from '../../rules/supplier';

const facts = (expense: SupplierExpense, index: number): RecordFacts => ({
  name: { label: '活动名称：', value: expense.activityName },
  lines: [
    [
      { label: '序号：', value: index + 1 },
      { label: '费用编号：', value: expense.code, as: 'word' },
    ],
    [
      { label: '费用类型：', value: expenseKind(expense), as: 'word' },
      { label: '费用状态：', value: expenseState(expense), as: expense.status === 3 ? 'done' : 'waiting' },
    ],
    [
      { label: '营销部门：', value: expense.departName },
      { label: '申请时间：', value: expense.createdTime },
    ],
  ],
});

/** What a supplier pays the signed-in company for displays, promotions and the like. */
export default function SupplierExpenseListScreen() {
  const { supplierId = null } = useRouteParams<'费用列表'>();
  const [kind, setKind] = useState(0);
  const list = useGrowingList<SupplierExpense, number>({
    ...byTens,
    start: 10,
    ...whileTyping,
    filters: kind,
    load: ({ text, size, filters }) =>
      apiRequest('/business/circle/expenditure/cost/list', {
        startDate: null,
        endDate: null,
        departmentId: null,
        status: null,
        type: filters || null,
        activityName: text,
        currentPage: 1,
        pageSize: size,
        supplierId,
      }),
  });
  const chooseKind = async () => {
    const chosen = await actionSheet({ actions: expenseFilters.map((text) => ({ text })) });
    if (expenseFilters[chosen]) setKind(chosen);
  };
  return (
    <Page
      scroll={false}
      banner={
        <ListSearch
          list={list}
          placeholder="活动名称"
          left={<ScopeButton label="费用类型" scope={expenseFilters[kind]} onPress={chooseKind} />}
        />
      }
    >
      <GrowingListView
        list={list}
        row={(row, index) => <RecordCard row={row} index={index} facts={facts} />}
      />
    </Page>
  );
}
