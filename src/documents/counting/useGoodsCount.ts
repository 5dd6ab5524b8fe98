import { useState } from 'react';
import { formatDateyyyyMMdd } from '@/core/dates';
import { useSend, useSubmit } from '@/core/forms';
import { useGrowingList } from '@/core/lists';
import { refresh } from '@/core/login';
import { useShown } from '@/core/nav';
import { toast } from '@/core/ui';
import { taskStates } from '../rules/counting/countTask';
import {
  countsOf,
  type GoodsUnderCount,
  mergeSaved,
  nextGoods,
  sentLine,
  type TaskLine,
  toggleLine,
} from '../rules/counting/goodsLines';
import { type CountRecord, checkCountDates, keyFlag, noCounts } from '../rules/datedRows/counting';
import { warn } from './countDialogs';
import { type CountKeeper, loadWhole, type SentCounts } from './countKeeper';

/** Until the reload has brought its id, a line that was saved can only be counted, as any that the service has. */
const taken = (line: TaskLine): TaskLine => ({ ...line, saved: true });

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
    refused: { show: 'alert' },
  });
  const [chosen, setChosen] = useState<TaskLine[]>([]);
  const [editing, setEditing] = useState<GoodsUnderCount>();
  const shown = useShown();

  const goOn = (lines: readonly TaskLine[]) => {
    const next = nextGoods(chosen, lines, kind);
    setChosen(next.chosen);
    setEditing(next.editing);
  };
  /** The service has given the new lines their ids: without them the next save would store them once more. */
  const show = (lines: TaskLine[]) => {
    list.change(() => lines);
    list.reload();
  };
  const goods = useSend({
    send: (post, lines: TaskLine[]) =>
      save(post, { items: lines.map(sentLine), taskId, status: taskStates.counting }),
    refuse: warn,
    taken: (lines) => {
      const merged = mergeSaved(list.rows, lines.map(taken), ({ key }) => key);
      show(merged);
      goOn(merged);
    },
  });
  const scanned = useSend({
    send: (post, { items, status }: CountRecord) =>
      save(post, { items: items.map(sentLine), taskId, status }),
    refuse: warn,
    taken: ({ items }) => show(mergeSaved(list.rows, items.map(taken), keyFlag)),
  });
  const complete = useSubmit({
    send: (post, force) =>
      save(post, { items: [], taskId, status: taskStates.done, confirmSubmit: force ? 1 : 0 }),
    mayAsk: true,
    refuse: warn,
    on: {
      0: () => {
        refresh(tasks.event);
        if (shown()) tasks.open();
      },
    },
  });

  return {
    list,
    chosen,
    toggle: (line: TaskLine) => setChosen((old) => toggleLine(old, line, kind)),
    editing,
    edit: (entries: readonly TaskLine[]) => setEditing(editing && { ...editing, entries }),
    start: () => (chosen.length > 0 ? goOn(list.rows) : toast.info(kind.words.noGoods, 1000)),
    skip: () => goOn(list.rows),
    close: () => setEditing(undefined),
    save: () => {
      if (!editing) return;
      const counts = countsOf(editing, kind);
      const fault =
        checkCountDates(editing.entries, formatDateyyyyMMdd(), kind) ?? (counts.length > 0 ? '' : noCounts);
      if (fault) warn(fault);
      else void goods.send(counts);
    },
    saving: goods.busy,
    sendScanned: scanned.send,
    complete,
  };
}
