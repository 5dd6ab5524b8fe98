import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ApiResult, PageResult } from '@/core/api';
import {
  type GrowingListConfig,
  GrowingListView,
  type ListQuery,
  ListSearch,
  useGrowingList,
} from '@/core/lists';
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
  tabs: readonly FilterTabDef[];
  /** How long the list is and grows, what a pull and a refusal do, where it is not as usual. */
  growth?: Pick<
    GrowingListConfig<Row, RecordsQuery['filters'], PageResult<Row>>,
    'start' | 'step' | 'growOn' | 'growWhile' | 'pull' | 'search' | 'refused'
  >;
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

/** The stored documents of one kind: filter, search, rows and what can be done with each. */
export function DocumentRecords<Row extends DocumentRow>({
  placeholder,
  tabs,
  growth,
  load,
  onReload,
  summary,
  facts,
  actions,
  event,
  kept,
}: Props<Row>) {
  const filter = useFilterTabs(tabs);
  const ready = useKeptFilters(kept, { choose: filter.choose, text: (text) => list.setText(text) });
  const list = useGrowingList<Row, RecordsQuery['filters']>({
    load,
    ready,
    filters: filter.values(),
    hold: filter.visible,
    search: { on: 'submit', trim: true, size: 'keep' },
    ...growth,
    events: event,
    onLoad: (query, cause) => {
      if (cause === 'reload' || cause === 'pull') onReload?.(query);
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
            filter={tabs.length > 0 ? { count: filter.badge, onPress: filter.open } : undefined}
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
