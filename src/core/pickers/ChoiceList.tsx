import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Missing } from '../choices';
import { EmptyView, FooterView, LongList, NoChoices } from '../ui';
import { ChoiceRow } from './ChoiceRow';
import { type Choice, textOf } from './records';

interface Props<Record extends Choice> {
  rows: readonly Record[];
  labelField: string;
  isChosen: (row: Record) => boolean;
  onChoose: (row: Record) => void;
  /** Why there may be no records yet. */
  missing?: Missing;
  empty?: string;
  /** Rows that the caller has loaded, shown or not; without any there is no last line. */
  total: number;
  footer?: string;
}

/** The records of one level or tab, the chosen ones checked. */
export function ChoiceList<Record extends Choice>({
  rows,
  labelField,
  isChosen,
  onChoose,
  missing,
  empty,
  total,
  footer,
}: Props<Record>) {
  const choose = useCallback(
    (index: number) => {
      const row = rows[index];
      if (row) onChoose(row);
    },
    [rows, onChoose],
  );
  if (missing && rows.length === 0) {
    return (
      <View style={styles.list}>
        <NoChoices missing={missing} />
      </View>
    );
  }
  return (
    <View style={styles.list}>
      <LongList
        data={rows}
        extraData={isChosen}
        keyExtractor={(_row, index) => String(index)}
        renderItem={({ item, index }) => (
          <ChoiceRow
            title={textOf(item, labelField)}
            index={index}
            chosen={isChosen(item)}
            onPress={choose}
          />
        )}
        ListEmptyComponent={<EmptyView title={empty} />}
        ListFooterComponent={<FooterView total={total} pageSize={total} title={footer} />}
        keyboardShouldPersistTaps="handled"
      />
    </View>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
