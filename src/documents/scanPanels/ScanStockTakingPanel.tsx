import { useImperativeHandle } from 'react';
import { formatDateyyyyMMdd } from '@/core/dates';
import { EmptyView, toast } from '@/core/ui';
import { useMadeFrom } from '@/core/useMadeFrom';
import {
  type CountedEntry,
  type CountRecord,
  countKinds,
  countRecord,
  preparedCount,
} from '../rules/datedRows/counting';
import { CountPanel } from './CountPanel';
import type { ScanPanelProps } from './scanPanelProps';

/** For the goods of a stock take, counted by production date. */
export function ScanStockTakingPanel({ data, childRef }: ScanPanelProps<CountedEntry, CountRecord>) {
  const [entries, setEntries] = useMadeFrom(data, (found) =>
    found.map((entry) => preparedCount(entry, countKinds.scan)),
  );
  useImperativeHandle(childRef, () => ({
    getData: () => {
      const record = countRecord(entries, formatDateyyyyMMdd());
      if (typeof record !== 'string') return record;
      toast.fail(record, 1000);
      return undefined;
    },
  }));
  if (entries.length === 0) return <EmptyView title="盘点任务中没有这个产品" />;
  return <CountPanel entries={entries} kind={countKinds.scan} onChange={setEntries} />;
}
