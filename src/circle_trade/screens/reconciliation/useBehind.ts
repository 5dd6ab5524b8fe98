import { useRef, useState } from 'react';
import type { ApiResult, PageResult } from '@/core/api';
import { byTens, type GrowingList, useGrowingList } from '@/core/lists';
import { useShown } from '@/core/nav';
import { toast } from '@/core/ui';

export interface Behind<Row> {
  list: GrowingList<Row>;
  /** The documents are there and shown. */
  open: boolean;
  close: () => void;
}

/** The documents behind a figure. Nothing opens where there are none. */
export function useBehind<Row, Of>(
  load: (of: Of, size: number) => Promise<ApiResult<PageResult<Row>>>,
): Behind<Row> & { show: (of: Of) => void } {
  const [asked, setAsked] = useState<{ of: Of; times: number }>();
  const [open, setOpen] = useState(false);
  const shown = useShown();
  // Only the first load for a figure opens: a longer list must not open what the user has closed.
  const opens = useRef(false);
  const list = useGrowingList<Row, typeof asked>({
    ...byTens,
    start: 10,
    ready: asked !== undefined,
    filters: asked,
    load: async ({ filters, size }) => {
      const { of } = filters as NonNullable<typeof asked>;
      if (!opens.current) return load(of, size);
      opens.current = false;
      const loaded = toast.blocking();
      const reply = await load(of, size);
      loaded();
      if (!shown()) return reply;
      if (reply.item?.list?.length) setOpen(true);
      else if (reply.code === 0) toast.info('未查到详情数据');
      return reply;
    },
  });
  return {
    list,
    open,
    /** Asks for the documents behind a figure and shows them once they are there. */
    show(of) {
      opens.current = true;
      setAsked((old) => ({ of, times: (old?.times ?? 0) + 1 }));
    },
    close: () => setOpen(false),
  };
}
