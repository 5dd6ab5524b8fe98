import { Children, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { largeFont } from '../theme';

interface Props {
  columns?: number;
  /** Shares of the width, from the left; equal without them. */
  shares?: readonly number[];
  children?: ReactNode;
}

/** On narrower phones a third of the width is too little for a date. */
const widthOfThree = 340;

/** Lays fields side by side, as many rows as they need. */
export function FieldRow({ columns = 3, shares = [], children }: Props) {
  const { fontScale, width } = useWindowDimensions();
  const narrowed = columns > 2 && (fontScale >= largeFont || width < widthOfThree);
  const perRow = narrowed ? columns - 1 : columns;
  const fields = Children.toArray(children);
  const rows = Array.from({ length: Math.ceil(fields.length / perRow) }, (_, row) => {
    const left = fields.slice(row * perRow, (row + 1) * perRow);
    // A field that was moved down takes the whole row: an amount keeps its place at the right edge.
    return narrowed ? left : Array.from({ length: perRow }, (_, column) => left[column]);
  });
  return (
    <View style={styles.rows}>
      {rows.map((row, index) => (
        <View key={index} style={styles.row}>
          {row.map((field, column) => (
            <View key={column} style={[styles.cell, { flex: narrowed ? 1 : (shares[column] ?? 1) }]}>
              {field}
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: 6 },
  row: { flexDirection: 'row', gap: 6 },
  cell: { minWidth: 0 },
});
