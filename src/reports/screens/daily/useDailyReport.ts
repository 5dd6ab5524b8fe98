import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { formatNow } from '@/core/dates';
import { useGrowingList } from '@/core/lists';
import { useFilterTabs } from '@/core/pickers';
import { useNewDay } from '@/core/useNewDay';
import { useDepartmentTab } from '@/documents';
import { chosenColumn, dayColumns } from '../../rules/dailyReport';

const sorts = { '': null, up: 0, down: 1 } as const;

/** The business of one day, asked for anew with every change of the day, the departments or the salesmen's order. */
export function useDailyReport() {
  const [queryDate, setDate] = useState(() => formatNow('yyyy-MM-dd'));
  const [columns, setColumns] = useState(dayColumns);
  const tabs = useDepartmentTab();
  const filter = useFilterTabs(tabs);
  const chosen = chosenColumn(columns.workers);
  const list = useGrowingList({
    load: ({ filters }) => apiRequest('/data/io/business/daily/report', filters),
    read: ({ item = {} }) => ({ rows: [item], total: 1 }),
    filters: {
      column: chosen?.column ?? null,
      queryDate,
      sort: sorts[chosen?.sort ?? ''],
      // Left out where the filter offers no departments.
      departIds: filter.values().营销部门,
    },
    hold: filter.visible,
    growOn: 'never',
    // Within 应用 that page is pulled, not the report's own.
    events: '经营日报',
  });
  // Whoever looks at today goes on with the calendar: within 应用 the report stays open. He has not asked for that himself,
  // so yesterday's business must not stay in case today's is refused.
  useNewDay((today, before) => {
    if (queryDate !== before) return;
    list.drop(() => true);
    setDate(today);
  });
  return {
    report: list.rows[0],
    list,
    queryDate,
    setDate,
    columns,
    setColumns,
    filter: tabs.length > 0 ? filter : undefined,
  };
}
