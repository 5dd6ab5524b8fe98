import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { formatDateyyyyMMdd } from '@/core/dates';
import { useSend, useSubmit } from '@/core/forms';
import { useGrowingList } from '@/core/lists';
import { refresh } from '@/core/login';
import { replaceRoute, useShown } from '@/core/nav';
import { toast } from '@/core/ui';
import { type CountRecord, checkCountDates, countKinds, keyFlag, noCounts } from '@/documents';
import { taskStates } from '../../rules/counting/countTask';
import {
  countsOf,
  type GoodsUnderCount,
  mergeSaved,
  nextGoods,
  sentLine,
  type TaskLine,
  toggleLine,
} from '../../rules/counting/taskLines';
import { warn } from './countDialogs';

const path = '/inventory/my/task/save';

/** The lines of a task, the goods that were chosen to be counted, and the one in the editor. */
export function useTaskCount(taskId: number) {
  const list = useGrowingList({
    load: ({ size }) =>
      apiRequest('/inventory/my/task/doing/detail', { id: taskId, currentPage: 1, pageSize: size }),
    read: ({ item }) => ({
      rows: (item?.items ?? []).map((line): TaskLine => ({ ...line, key: String(line.id) })),
      total: item?.total ?? 0,
    }),
    start: 200,
    refused: { show: 'alert' },
  });
  const [chosen, setChosen] = useState<TaskLine[]>([]);
  const [editing, setEditing] = useState<GoodsUnderCount>();
  const shown = useShown();

  const goOn = (lines: readonly TaskLine[]) => {
    const next = nextGoods(chosen, lines);
    setChosen(next.chosen);
    setEditing(next.editing);
  };
  const goods = useSend({
    send: (post, lines: TaskLine[]) => post(path, { items: lines.map(sentLine), taskId, status: 2 }),
    refuse: warn,
    taken: (lines) => {
      const merged = mergeSaved(list.rows, lines, ({ key }) => key);
      list.change(() => merged);
      goOn(merged);
    },
  });
  const scanned = useSend({
    send: (post, { items, status }: CountRecord) =>
      post(path, { items: items.map(sentLine), status, taskId }),
    refuse: warn,
    taken: ({ items }) => list.change((rows) => mergeSaved(rows, items, keyFlag)),
  });
  const complete = useSubmit({
    send: (post, force) =>
      post(path, { items: [], taskId, status: taskStates.done, confirmSubmit: force ? 1 : 0 }),
    mayAsk: true,
    refuse: warn,
    on: {
      0: () => {
        refresh('盘点任务列表');
        if (shown()) replaceRoute('myinventorytasks');
      },
    },
  });

  return {
    list,
    chosen,
    toggle: (line: TaskLine) => setChosen((old) => toggleLine(old, line)),
    editing,
    edit: (entries: readonly TaskLine[]) => setEditing(editing && { ...editing, entries }),
    start: () => (chosen.length > 0 ? goOn(list.rows) : toast.info('请选择产品！', 1000)),
    skip: () => goOn(list.rows),
    close: () => setEditing(undefined),
    save: () => {
      if (!editing) return;
      const counts = countsOf(editing);
      const fault =
        checkCountDates(editing.entries, formatDateyyyyMMdd(), countKinds.task) ??
        (counts.length > 0 ? undefined : noCounts);
      if (fault) warn(fault);
      else void goods.send(counts);
    },
    saving: goods.busy,
    sendScanned: scanned.send,
    complete,
  };
}
