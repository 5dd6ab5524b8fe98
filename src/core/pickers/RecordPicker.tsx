import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PageResult } from '../api/contract';
import { type GrowingListConfig, GrowingListView, ListSearch, useGrowingList } from '../lists';
import { confirm as ask, BottomBar, Button, colors } from '../ui';
import { useLatest } from '../useLatest';
import { ChoiceRow } from './ChoiceRow';
import { textOf } from './records';

interface PickedRecord {
  id?: string | number | null;
}

interface Props<Row extends PickedRecord, Filters = undefined, Item = PageResult<Row>> {
  /** What `useGrowingList` takes: the request, its search and its paging. */
  list: GrowingListConfig<Row, Filters, Item>;
  /** Begins the question before a record is taken, such as 确认选择客户: ; without it a tap takes the record. */
  confirm?: string;
  placeholder: string;
  /** The record's `name` unless given. */
  rowTitle?: (row: Row) => string;
  /** What an empty list says after a search. */
  noMatch?: string;
  /** Lets several records be marked, also under different searches; this tells them apart. */
  marked?: (row: Row) => unknown;
  /** The chosen record in a list, or nothing after 返回; those that are marked in their order. */
  onClose: (chosen?: Row[]) => void;
}

const nameOf = (row: object) => textOf(row, 'name');

/** Chooses one record from a searched list; the whole content of a pop-up that its caller shows and hides. */
export function RecordPicker<Row extends PickedRecord, Filters = undefined, Item = PageResult<Row>>({
  list: config,
  confirm,
  placeholder,
  rowTitle = nameOf,
  noMatch = '搜索结果为空',
  marked,
  onClose,
}: Props<Row, Filters, Item>) {
  const list = useGrowingList(config);
  const { rows } = list;
  const [marks, setMarks] = useState<readonly Row[]>([]);
  const isMarked = (row: Row) => marked && marks.some((mark) => marked(mark) === marked(row));
  const latest = useLatest(onClose);
  const take = useCallback(
    async (index: number) => {
      const row = rows[index];
      if (!row) return;
      if (marked) {
        setMarks((old) => {
          const others = old.filter((mark) => marked(mark) !== marked(row));
          return others.length < old.length ? others : [...old, row];
        });
        return;
      }
      const question = confirm && { title: '确认', text: `${confirm}${rowTitle(row)}吗？`, ok: '确认' };
      if (!question || (await ask(question))) latest.current([row]);
    },
    [rows, confirm, rowTitle, marked],
  );
  return (
    <View style={styles.picker}>
      <ListSearch list={list} placeholder={placeholder} />
      <GrowingListView
        list={list}
        joined
        row={(row, index) => (
          <ChoiceRow
            title={rowTitle(row)}
            note={textOf(row, 'address')}
            chosen={isMarked(row)}
            index={index}
            onPress={take}
          />
        )}
        extraData={marked ? marks : take}
        empty={list.text ? noMatch : undefined}
        footer={list.growsAtEnd ? undefined : '滑动到底了，没有请搜索'}
      />
      <BottomBar>
        {marked ? (
          <Button title="确定" onPress={() => onClose([...marks])} />
        ) : (
          <Button kind="quiet" title="返回" onPress={() => onClose()} />
        )}
      </BottomBar>
    </View>
  );
}

const styles = StyleSheet.create({ picker: { flex: 1, backgroundColor: colors.group } });
