import { useState } from 'react';
import type { ApiResult } from '@/core/api';
import { formatDateyyyyMMdd } from '@/core/dates';
import { useRecord, useSend } from '@/core/forms';
import { refresh } from '@/core/login';
import { useShown } from '@/core/nav';
import { useMadeFrom } from '@/core/useMadeFrom';
import { type SentCount, taskStates } from '../rules/counting/countTask';
import {
  countedLines,
  entriesOf,
  type FreeLine,
  storedLine,
  withOtherGoods,
} from '../rules/counting/freeLines';
import { checkCountDates, noCounts } from '../rules/entries/counting';
import { warn } from './countDialogs';
import type { CountKeeper, SentCounts } from './countKeeper';

interface Detail {
  items?: FreeLine[];
  total: number;
  inventoryId: number;
  status: number;
}

export type FreeCountKeeper = CountKeeper<SentCounts & { inventoryId: number }, Detail>;

/** Each save replaces the whole count: what was not loaded would be lost with it. */
async function loadWhole(
  load: FreeCountKeeper['load'],
  id: number,
  pageSize = 500,
): Promise<ApiResult<Detail>> {
  const answer = await load({ id, currentPage: 1, pageSize });
  const { items = [], total = 0 } = answer.item ?? {};
  if (answer.code !== 0 || items.length >= total) return answer;
  return total > pageSize ? loadWhole(load, id, total) : { code: 1, msg: '清点数据没有全部加载，请重试！' };
}

const opened = (detail?: Detail) => ({ ...detail, lines: (detail?.items ?? []).map(storedLine) });

/** All lines of a free count as the screen holds them, and the goods in the editor. */
export function useFreeCount(taskId: number, { kind, load, save, tasks }: FreeCountKeeper) {
  const record = useRecord(() => loadWhole(load, taskId), taskId);
  const [work, setWork] = useMadeFrom(record.value, opened);
  const [entries, setEntries] = useState<readonly FreeLine[]>();
  const shown = useShown();
  const { lines, inventoryId = 0 } = work;

  const { send, busy } = useSend({
    send: (post, sent: Pick<SentCounts, 'items' | 'status'>) => save(post, { ...sent, inventoryId, taskId }),
    refuse: warn,
    taken: async ({ status }) => {
      setEntries(undefined);
      if (status === taskStates.done) {
        refresh(tasks.event);
        if (shown()) tasks.open();
        return;
      }
      const { code, msg = '', item } = await loadWhole(load, taskId);
      if (code === 0) setWork(opened(item));
      else warn(msg);
    },
  });
  const sendLines = (items: readonly SentCount[], status: number) => {
    if (items.length > 0) void send({ items, status });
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
      else sendLines(withOtherGoods(entries, lines), taskStates.counting);
    },
    save: () => sendLines(countedLines(lines), taskStates.counting),
    complete: () => sendLines(countedLines(lines), taskStates.done),
  };
}
