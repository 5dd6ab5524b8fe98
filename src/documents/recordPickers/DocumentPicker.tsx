import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ApiResult, PageResult } from '@/core/api';
import { pageSizeNum } from '@/core/constants';
import { GrowingListView, type ListBehaviour, ListSearch, useGrowingList } from '@/core/lists';
import { type Chosen, FilterModal, type NamedTabs, useFilterTabs } from '@/core/pickers';
import type { RecordsQuery } from '@/core/records';
import { BottomBar, Button, colors, type FactsProps } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import { useKeptChoice } from '../goodsPickers/useKeptChoice';
import { DocumentRow } from './DocumentRow';

export interface DocumentPickerProps<Row, Title extends string> {
  tabs: NamedTabs<Title>;
  load: (query: RecordsQuery<NoInfer<Title>>) => Promise<ApiResult<PageResult<Row>>>;
  behaviour?: ListBehaviour;
  /** What can be searched for, where it is more than the number. */
  placeholder?: string;
  /** Two documents with the same number are the same. */
  codeOf: (row: Row) => string;
  /** The line under the number: whom the document is with. */
  partnerOf: (row: Row) => string;
  facts: (row: Row) => FactsProps['lines'];
  /** Ticked when the picker opens. */
  chosen?: readonly Row[];
  /** Keeps what is ticked, however the picker is left. Without it a tap beside it asks first. */
  onTick?: (ticked: readonly Row[]) => void;
  /** The ticked documents, in the order in which they were ticked. */
  close: (chosen: Row[]) => void;
  /** Leaves without a choice. */
  leave: () => void;
}

const byKey = { search: { on: 'key', size: 'keep' } } as const;

/** Chooses several business documents; the whole content of a pop-up that its caller shows and hides. */
export function DocumentPicker<Row extends object, Title extends string>(
  props: DocumentPickerProps<Row, Title>,
) {
  const {
    tabs,
    load,
    behaviour = byKey,
    placeholder = '单据编号',
    codeOf,
    partnerOf,
    facts,
    chosen = [],
    onTick,
    close,
    leave,
  } = props;
  const filter = useFilterTabs(tabs);
  const list = useGrowingList<Row, Chosen<Title>>({
    load,
    start: pageSizeNum,
    filters: filter.values(),
    hold: filter.visible,
    refused: { rows: 'clear', show: 'none' },
    ...behaviour,
  });
  // What a later search hides stays ticked.
  const [opened] = useState<ReadonlyMap<string, Row>>(() => new Map(chosen.map((row) => [codeOf(row), row])));
  const [ticked, setTicked] = useState(opened);
  const latest = useLatest({ ticked, onTick });
  const toggle = useCallback(
    (row: Row) => {
      const code = codeOf(row);
      const next = new Map(latest.current.ticked);
      if (!next.delete(code)) next.set(code, row);
      setTicked(next);
      latest.current.onTick?.([...next.values()]);
    },
    [codeOf],
  );
  useKeptChoice(() => !onTick && ticked !== opened, '单据');
  return (
    <View style={styles.picker}>
      <ListSearch
        list={list}
        placeholder={placeholder}
        filter={{ count: filter.badge, onPress: filter.open }}
      />
      <GrowingListView
        list={list}
        joined
        keyOf={codeOf}
        extraData={ticked}
        empty={list.text ? '搜索结果为空' : undefined}
        row={(row) => (
          <DocumentRow
            row={row}
            code={codeOf(row)}
            partner={partnerOf(row)}
            facts={facts}
            ticked={ticked.has(codeOf(row))}
            onPress={toggle}
          />
        )}
      />
      <BottomBar>
        <Button kind="quiet" title="返回" onPress={leave} />
        <Button title="确定" onPress={() => close([...ticked.values()])} />
      </BottomBar>
      <FilterModal {...filter.modal} />
    </View>
  );
}

const styles = StyleSheet.create({ picker: { flex: 1, backgroundColor: colors.group } });
