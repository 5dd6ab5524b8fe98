import { useRef, useState } from 'react';
import type { ApiResult, PageResult } from '@/core/api';
import { type GrowingList, useGrowingList } from '@/core/lists';
import { toast } from '@/core/ui';
import { useNewest } from '@/core/useNewest';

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
  // A longer list, or one that is loaded again, must not open what the user has closed.
  const awaited = useRef(false);
  const begin = useNewest();
  const list = useGrowingList<Row, typeof asked>({
    start: 10,
    step: 10,
    growOn: 'both',
    growWhile: 'always',
    ready: asked !== undefined,
    filters: asked,
    load: async ({ filters, size }) => {
      const isNewest = begin();
      const reply = await load((filters as NonNullable<typeof asked>).of, size);
      if (isNewest() && awaited.current) {
        awaited.current = false;
        if (reply.item?.list?.length) setOpen(true);
        else if (reply.code === 0) toast.info('未查到详情数据');
      }
      return reply;
    },
  });
  return {
    list,
    open,
    /** Asks for the documents behind a figure and shows them once they are there. */
    show(of) {
      awaited.current = true;
      setAsked((old) => ({ of, times: (old?.times ?? 0) + 1 }));
    },
    close: () => setOpen(false),
  };
}
