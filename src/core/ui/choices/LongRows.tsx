import type { ReactElement } from 'react';
import { LongList } from '../LongList';

interface Props {
  keys: readonly string[];
  row: (index: number) => ReactElement;
  /** The uppermost row in view when the column opens. */
  first: number;
}

/** Draws only the rows that are in view. */
export default function LongRows({ keys, row, first }: Props) {
  return (
    <LongList
      data={keys}
      extraData={row}
      initialScrollIndex={first}
      keyExtractor={(key) => key}
      renderItem={({ index }) => row(index)}
    />
  );
}
