import { useState } from 'react';
import { formatDateyyyyMMdd } from '@/core/dates';
import { useRecord, useSubmit } from '@/core/forms';
import { refresh } from '@/core/refresh';
import { useMadeFrom } from '@/core/useMadeFrom';
import { type SentCounts, taskStates } from '../rules/counting/countTask';
import {
  entriesOf,
  type FreeLine,
  savedLine,
  sentLine,
  storedLine,
  withEntries,
  withOtherGoods,
} from '../rules/counting/freeLines';
import { checkCountDates, isCounted, noCounts } from '../rules/datedRows/counting';
import { warn } from './countDialogs';
import type { CountKeeper } from './countKeeper';
import { loadWhole } from './loadWhole';

interface Detail {
  items?: FreeLine[];
  total: number;
  inventoryId: number;
  status: number;
}

interface Save {
  /** The whole count, which takes the place of the stored one. */
  counts: readonly FreeLine[];
  status: number;
  /** The list afterwards, with what nobody has counted yet. */
  left: readonly FreeLine[];
}

export type FreeCountKeeper = CountKeeper<SentCounts & { inventoryId: number }, Detail>;

const opened = (detail?: Detail) => ({ ...detail, lines: (detail?.items ?? []).map(storedLine) });

/** All lines of a free count as the screen holds them, and the goods in the editor. */
export function useFreeCount(taskId: number, { kind, load, save, tasks }: FreeCountKeeper) {
  const record = useRecord(() => loadWhole(load, taskId), taskId);
  const [work, setWork] = useMadeFrom(record.value, opened);
  const [entries, setEntries] = useState<readonly FreeLine[]>();
  const { lines, inventoryId = 0 } = work;

  const { submit, busy } = useSubmit({
    send: (post, { counts, status }: Save) =>
      save(post, { items: counts.map(sentLine), status, inventoryId, taskId }),
    refuse: warn,
    on: {
      0: async (_, { status, left }) => {
        setEntries(undefined);
        if (status === taskStates.done) {
          refresh(tasks.event);
          return;
        }
        // They stand there even if the lines can't be loaded now: the next save replaces the whole count.
        setWork({ ...work, lines: left.map(savedLine) });
        const { code, msg = '', item } = await loadWhole(load, taskId);
        if (code === 0) setWork(opened(item));
        else warn(msg);
      },
    },
    next: (_, { status }) => {
      if (status === taskStates.done) tasks.open();
    },
  });
  const sendLines = (counts: readonly FreeLine[], status: number, left: readonly FreeLine[] = lines) => {
    if (counts.length > 0) void submit({ counts, status, left });
    else warn(noCounts);
  };

  return {
    record,
    open: work.status === taskStates.counting,
    lines,
    setLines: (next: FreeLine[]) => setWork({ ...work, lines: next }),
    entries,
    setEntries,
    edit: (line: FreeLine) => setEntries(entriesOf(lines, line, kind)),
    busy,
    saveGoods: () => {
      if (!entries) return;
      const fault = checkCountDates(entries, formatDateyyyyMMdd(), kind);
      if (fault) warn(fault);
      else sendLines(withOtherGoods(entries, lines), taskStates.counting, withEntries(lines, entries));
    },
    save: () => sendLines(lines.filter(isCounted), taskStates.counting),
    complete: () => sendLines(lines.filter(isCounted), taskStates.done),
  };
}
