import { useRef, useState } from 'react';
import { apiRequest } from '@/core/api';
import { type GrowingList, useGrowingList } from '@/core/lists';
import { toast } from '@/core/ui';
import { readGoodsList } from '@/documents';
import type { CustomerLineHistoryRow } from '../../rules/customerHistory';

interface SuggestedGoods {
  id: number;
  name: string;
}

export interface LineHistory {
  text: string;
  type: (text: string) => void;
  /** The goods that the typed text may mean. */
  suggested: readonly SuggestedGoods[];
  searching: boolean;
  /** The suggestions are open. */
  choosing: boolean;
  setChoosing: (open: boolean) => void;
  choose: (goods: SuggestedGoods) => void;
  scan: (barcode: string) => void;
  list: GrowingList<CustomerLineHistoryRow>;
}

const rowsShown = 20;

async function findGoods(kw: string): Promise<SuggestedGoods[] | undefined> {
  const { code, msg, item } = await apiRequest('/common/company/goods/list9', { kw });
  if (code !== 0) {
    if (msg) toast.fail(msg);
    return undefined;
  }
  return readGoodsList(item).rows.map(({ goodsId, goodsName }) => ({ id: goodsId, name: goodsName }));
}

/** The lines of one goods in a customer's documents; the goods is typed or scanned. */
export function useLineHistory(customerId: number): LineHistory {
  const [text, setText] = useState('');
  const latestText = useRef('');
  const [suggested, setSuggested] = useState<readonly SuggestedGoods[]>([]);
  const [searching, setSearching] = useState(false);
  const [choosing, setChoosing] = useState(false);
  // The same goods chosen again is asked for again.
  const [asked, setAsked] = useState<{ goodsId: number; time: number }>();

  const list = useGrowingList<CustomerLineHistoryRow, typeof asked>({
    load: async ({ filters }) => {
      const reply = await apiRequest('/data/io/sale/item/history', {
        currentPage: 1,
        customerIds: [customerId],
        pageSize: rowsShown,
        goodsIds: filters ? [filters.goodsId] : [],
      });
      if (reply.code === 0) setChoosing(false);
      return reply;
    },
    read: ({ item }) => ({ rows: item?.list ?? [], total: item?.list?.length ?? 0 }),
    start: rowsShown,
    growOn: 'never',
    pull: 'none',
    filters: asked,
    ready: asked !== undefined,
  });

  /** Whatever was searched for before no longer counts. */
  const put = (typed: string, searched = false) => {
    latestText.current = typed;
    setText(typed);
    setSearching(searched);
  };
  const ask = ({ id }: SuggestedGoods) => setAsked({ goodsId: id, time: Date.now() });

  return {
    text,
    suggested,
    searching,
    choosing,
    setChoosing,
    list,
    type: async (typed) => {
      put(typed, true);
      setChoosing(true);
      const found = await findGoods(typed);
      if (typed !== latestText.current) return;
      setSearching(false);
      if (found) setSuggested(found);
    },
    choose: (goods) => {
      put(goods.name);
      setChoosing(false);
      ask(goods);
    },
    scan: async (barcode) => {
      put(barcode);
      const found = await findGoods(barcode);
      if (!found || barcode !== latestText.current) return;
      if (found[0]) ask(found[0]);
      else toast.fail(`条码${barcode}未找到商品！`, 1000);
    },
  };
}
