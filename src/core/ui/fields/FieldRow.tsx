import { Children, isValidElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRoomForThree } from '../useFontScale';

interface Props {
  columns?: number;
  /** Shares of the width, from the left; equal without them. */
  shares?: readonly number[];
  children?: ReactNode;
}

/** A field without a caption of its own belongs to the one before it, as the second unit of a quantity does. */
const belongs = (field: ReactNode) => isValidElement<{ bare?: boolean }>(field) && field.props.bare === true;

/** Two to a row. What belongs together stays so, and what is left alone takes the whole row. */
function pairs(fields: readonly ReactNode[]): ReactNode[][] {
  const rows: ReactNode[][] = [];
  fields.forEach((field, index) => {
    const row = rows.at(-1);
    if (row?.length === 1 && !belongs(fields[index + 1])) row.push(field);
    else rows.push([field]);
  });
  return rows;
}

/** Lays fields side by side, as many rows as they need. */
export function FieldRow({ columns = 3, shares = [], children }: Props) {
  const narrowed = !useRoomForThree() && columns > 2;
  const fields = Children.toArray(children);
  const rows = narrowed
    ? pairs(fields)
    : Array.from({ length: Math.ceil(fields.length / columns) }, (_, row) =>
        Array.from({ length: columns }, (_, column) => fields[row * columns + column]),
      );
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
