import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pageSizeNum } from '@/core/constants';
import { GrowingListView, ListSearch, useGrowingList } from '@/core/lists';
import { trimSpace } from '@/core/numbers';
import { FilterModal, type FilterValue, useFilterTabs } from '@/core/pickers';
import { BottomBar, Button, colors } from '@/core/ui';
import { DocumentRow } from './DocumentRow';
import { type PickedDocuments, type PickerType, partnerOf, pickerKinds } from './pickerKinds';

interface Props<Type extends PickerType> {
  type: Type;
  /** Whose documents are listed. */
  params?: Readonly<Record<string, unknown>>;
  /** The ticked documents, in the order in which they were ticked. */
  close: (chosen: PickedDocuments[Type][]) => void;
  /** Leaves without a choice. */
  leave: () => void;
}

const typeTab = '单据类型';

/** Takes over business documents; the whole content of a pop-up that its caller shows and hides. */
export function BusinessDocumentPicker<Type extends PickerType>({
  type,
  params = {},
  close,
  leave,
}: Props<Type>) {
  type Row = PickedDocuments[Type];
  const { types, codeOf, facts, load } = pickerKinds[type];
  const filter = useFilterTabs([
    {
      title: typeTab,
      dataFormat: ['name', 'id'],
      multiple: false,
      choices: types.map((name, index) => ({ id: `${index + 1}`, name })),
    },
  ]);
  const list = useGrowingList<Row, FilterValue[]>({
    load: ({ text, size, filters: [chosen] }) => load({ text: trimSpace(text), size, chosen, params }),
    start: pageSizeNum,
    filters: filter.values()[typeTab] ?? [],
    hold: filter.visible,
    search: { on: 'key', size: 'keep' },
    refused: { rows: 'clear', show: 'none' },
  });
  // What a later search hides stays ticked.
  const [ticked, setTicked] = useState<ReadonlyMap<string, Row>>(new Map());
  const toggle = useCallback(
    (row: Row) =>
      setTicked((old) => {
        const code = codeOf(row);
        const next = new Map(old);
        if (!next.delete(code)) next.set(code, row);
        return next;
      }),
    [codeOf],
  );
  return (
    <View style={styles.picker}>
      <ListSearch list={list} placeholder="单据编号" filter={{ count: filter.badge, onPress: filter.open }} />
      <GrowingListView
        list={list}
        joined
        keyOf={codeOf}
        extraData={ticked}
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
