import { useCallback, useRef, useState } from 'react';
import { useLatest } from '../useLatest';
import { offerActions, type RecordAction } from './recordActions';

interface RowActions<Row> {
  /** The row whose sheet is open. */
  selected: Row | undefined;
  /** Offers what can be done with a row; the same function from drawing to drawing. */
  open: (row: Row) => Promise<void>;
}

/** The sheet that a tap on a row of a list opens. */
export function useRowActions<Row>(
  title: (row: Row) => string | null | undefined,
  actions: (row: Row) => readonly RecordAction[],
): RowActions<Row> {
  const [selected, setSelected] = useState<Row>();
  const offering = useRef(false);
  const latest = useLatest({ title, actions });
  const open = useCallback(async (row: Row) => {
    const offered = latest.current.actions(row);
    if (offering.current || offered.length === 0) return;
    offering.current = true;
    setSelected(row);
    await offerActions(latest.current.title(row) ?? undefined, offered);
    setSelected(undefined);
    offering.current = false;
  }, []);
  return { selected, open };
}
