import { useRef, useState } from 'react';
import { formatDateyyyyMMdd } from '@/core/dates';
import { useLock, useSubmit } from '@/core/forms';
import { useGrowingList } from '@/core/lists';
import { refresh } from '@/core/refresh';
import { toast } from '@/core/ui';
import { type SentCounts, taskStates } from '../rules/counting/countTask';
import {
  countsOf,
  mergeSaved,
  nextGoods,
  sentLine,
  type TaskLine,
  toggleLine,
} from '../rules/counting/goodsLines';
import { type CountRecord, checkCountDates, keyFlag, noCounts } from '../rules/datedRows/counting';
import { warn } from './countDialogs';
import type { CountKeeper } from './countKeeper';
import { loadWhole } from './loadWhole';

export type GoodsCountKeeper = CountKeeper<
  SentCounts & { confirmSubmit?: 0 | 1 },
  { items?: TaskLine[]; total: number }
>;

/** The lines of a task, the goods that were chosen to be counted, and the one in the editor. */
export function useGoodsCount(taskId: number, { kind, load, save, tasks }: GoodsCountKeeper) {
  const list = useGrowingList({
    load: () => loadWhole(load, taskId),
    read: ({ item }) => ({
      rows: (item?.items ?? []).map((line): TaskLine => ({ ...line, key: String(line.id || keyFlag(line)) })),
      total: item?.total ?? 0,
    }),
    growOn: 'never',
    refused: { show: 'alert' },
  });
  const [chosen, setChosen] = useState<TaskLine[]>([]);
  const [entries, setEntries] = useState<readonly TaskLine[]>();
  const opening = useLock();

  /** Saved lines that were not loaded since lack their ids: counted again, they would be stored a second time. */
  const unread = useRef(false);
  const showSaved = (lines: readonly TaskLine[], keyOf: (line: TaskLine) => string | undefined) => {
    unread.current = true;
    list.change((rows) => mergeSaved(rows, lines, keyOf));
  };
  const reload = async () => {
    const lines = await list.reload();
    if (lines) unread.current = false;
    return lines;
  };
  const openFirst = async (left: TaskLine[]) => {
    setChosen(left);
    const lines = unread.current ? await reload() : list.rows;
    if (!lines) return setEntries(undefined);
    const next = nextGoods(left, lines, kind);
    setChosen(next.chosen);
    setEntries(next.entries);
  };

  const goOn = () => openFirst(kind.singly ? chosen.slice(1) : chosen);

  const goods = useSubmit({
    send: (post, lines: TaskLine[]) =>
      save(post, { items: lines.map(sentLine), taskId, status: taskStates.counting }),
    refuse: warn,
    on: {
      0: (_, lines) => {
        showSaved(lines, ({ key }) => key);
        return goOn();
      },
    },
  });
  const scanned = useSubmit({
    send: (post, { items, status }: CountRecord) =>
      save(post, { items: items.map(sentLine), taskId, status }),
    refuse: warn,
    on: { 0: (_, { items }) => showSaved(items, keyFlag) },
  });
  const complete = useSubmit({
    send: (post, _, force) =>
      save(post, { items: [], taskId, status: taskStates.done, confirmSubmit: force ? 1 : 0 }),
    mayAsk: true,
    refuse: warn,
    on: { 0: () => refresh(tasks.event) },
    next: tasks.open,
  });

  return {
    list,
    reload,
    chosen,
    toggle: (line: TaskLine) => setChosen((old) => toggleLine(old, line, kind)),
    entries,
    edit: setEntries,
    start: () =>
      chosen.length > 0 ? opening.run(() => openFirst(chosen)) : toast.info(kind.words.noGoods, 1000),
    opening: opening.busy,
    skip: () => opening.run(goOn),
    close: () => setEntries(undefined),
    save: () => {
      if (!entries) return;
      const counts = countsOf(entries, kind);
      const fault =
        checkCountDates(entries, formatDateyyyyMMdd(), kind) ?? (counts.length > 0 ? '' : noCounts);
      if (fault) warn(fault);
      else void goods.submit(counts);
    },
    saving: goods.busy,
    sendScanned: scanned.submit,
    complete,
  };
}
