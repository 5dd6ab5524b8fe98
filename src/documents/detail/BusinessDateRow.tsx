import { useRef, useState } from 'react';
import { apiRequest } from '@/core/api';
import { newQueue } from '@/core/newQueue';
import { DateCell, toast } from '@/core/ui';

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
