import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ApiResult, PageResult } from '@/core/api';
import { GrowingListView, type ListQuery, ListSearch, useGrowingList } from '@/core/lists';
import { companyHas, getSalesDeparts, useLogin } from '@/core/login';
import { useLeave } from '@/core/nav';
import { FilterModal, type FilterTabDef, type FilterValue, useFilterTabs } from '@/core/pickers';
import { removeStorage } from '@/core/storage';
import { colors, Page } from '@/core/ui';
import { RecordCard, type RecordFacts } from './RecordCard';
import type { RecordAction } from './recordActions';
import { type KeptFilters, keepFilters, useKeptFilters } from './useKeptFilters';
import { useRowActions } from './useRowActions';

interface DocumentRow {
  id: number;
  /** In lists that mix kinds of documents, whose numbers run side by side. */
  type?: number;
  code?: string;
}

/** The values chosen per filter tab; a tab that is not offered has none. */
export type RecordsQuery = ListQuery<Partial<Record<string, FilterValue[]>>>;

export interface RecordsWork {
  reload: () => void;
  /** Before a screen opens that changes a document. */
  keepFilters: () => void;
}

interface Props<Row extends DocumentRow> {
  placeholder: string;
  /** The tab of the sales departments is added to these where the company and the user have one. */
  tabs: readonly FilterTabDef[];
  load: (query: RecordsQuery) => Promise<ApiResult<PageResult<Row>>>;
  /** Whatever else the filters decide, such as sums. A search and a longer list leave it as it is. */
  onReload?: (query: RecordsQuery) => void;
  /** Between the search bar and the rows. */
  summary?: ReactNode;
  facts: (row: Row) => RecordFacts;
  actions: (row: Row, work: RecordsWork) => readonly RecordAction[];
  /** The refresh event after which the list loads again. */
  event: string;
  kept?: KeptFilters;
}

const departments = '营销部门';

/** The stored documents of one kind: filter, search, rows and what can be done with each. */
export function DocumentRecords<Row extends DocumentRow>({
  placeholder,
  tabs,
  load,
  onReload,
  summary,
  facts,
  actions,
  event,
  kept,
}: Props<Row>) {
  const allData = useLogin(({ login }) => login.allData);
  const departmentTab: FilterTabDef[] =
    allData && companyHas('saleDepartment')
      ? [{ title: departments, dataFormat: ['name', 'id'], choices: getSalesDeparts() }]
      : [];
  const filter = useFilterTabs([...tabs, ...departmentTab]);
  const ready = useKeptFilters(kept, { choose: filter.choose, text: (text) => list.setText(text) });
  const list = useGrowingList<Row, RecordsQuery['filters']>({
    load,
    ready,
    filters: filter.values(),
    hold: filter.visible,
    search: { on: 'submit', trim: true, size: 'keep' },
    events: event,
    onLoad: (query, cause) => {
      if (cause === 'reload') onReload?.(query);
    },
  });
  useLeave({
    to: '应用',
    hold: () => {
      if (kept) removeStorage(kept.key);
      return null;
    },
  });

  const { selected, open } = useRowActions<Row>(
    ({ code }) => code,
    (row) =>
      actions(row, {
        reload: list.reload,
        keepFilters: () =>
          kept &&
          keepFilters(kept, {
            text: list.text,
            chosen: (title) => filter.tabs.find((tab) => tab.title === title)?.chooseArr ?? [],
          }),
      }),
  );

  return (
    <Page
      scroll={false}
      banner={
        <View style={styles.banner}>
          <ListSearch
            list={list}
            placeholder={placeholder}
            filter={{ count: filter.badge, onPress: filter.open }}
          />
          {summary}
        </View>
      }
    >
      <GrowingListView
        list={list}
        extraData={selected}
        keyOf={({ type, id }) => `${type}-${id}`}
        row={(row) => <RecordCard row={row} facts={facts} selected={row === selected} onPress={open} />}
      />
      <FilterModal {...filter.modal} />
    </Page>
  );
}

const styles = StyleSheet.create({
  banner: { borderBottomWidth: 1, borderBottomColor: colors.line, backgroundColor: colors.group },
});
