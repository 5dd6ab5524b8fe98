import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useAddedInView } from './pageScroll';

interface Props<Row> {
  rows: readonly Row[];
  children: (row: Row) => ReactNode;
}

/** Rows on a page: one that the user adds comes into view, wherever he pressed. */
export function AddedInView<Row extends { key: string }>({ rows, children }: Props<Row>) {
  const last = useAddedInView(rows);
  return rows.map((row) => (
    <View key={row.key} ref={row === rows.at(-1) ? last : undefined} collapsable={false}>
      {children(row)}
    </View>
  ));
}
