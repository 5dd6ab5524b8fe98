import { useRef, useState } from 'react';
import { apiRequest } from '@/core/api';
import { newQueue } from '@/core/newQueue';
import { type RefreshName, refresh } from '@/core/refresh';
import { DateCell, toast } from '@/core/ui';

/** The lists that tell this day, by the kind of document. */
const lists: Readonly<Record<number, readonly RefreshName[]>> = {
  2: ['采购退货单列表', '出库单列表'],
  4: ['销售退货单记录', '销售出库单记录', '入库单列表'],
  5: ['销售出库单记录', '出库单列表'],
  6: ['入库单列表'],
  7: ['调拨单列表'],
};

interface Props {
  /** "出库时间" */
  label: string;
  document: {
    id: number;
    /** The kind of document, as the service numbers it. */
    type: number;
    subType?: number;
  };
  /** The business date that the document has, else the day it was made. */
  value?: string | null;
  /** After the service took the new date. */
  onChanged?: (date: string) => void;
}

/** The day on which goods moved, which can be changed whatever the document's status. */
export function BusinessDateRow({ label, document, value, onChanged }: Props) {
  const [taken, setTaken] = useState<string>();
  const [inTurn] = useState(newQueue);
  const chosen = useRef<string>(undefined);
  const change = async (date: string) => {
    // Corrected before its turn came.
    if (date !== chosen.current) return;
    const { id, ...kind } = document;
    const { code, msg = '' } = await apiRequest('/inventory/outbound/sale/ex/date', {
      ...kind,
      busiExTimes: [{ businessId: id, exTime: date }],
    });
    if (code !== 0) {
      toast.fail(msg, 2000);
      return;
    }
    setTaken(date);
    for (const list of lists[document.type] ?? []) refresh(list);
    onChanged?.(date);
  };
  return (
    <DateCell
      label={label}
      value={taken ?? value}
      onPick={(date) => {
        chosen.current = date;
        void inTurn(() => change(date));
      }}
    />
  );
}
