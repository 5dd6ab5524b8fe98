import { useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAsk } from '@/core/api';
import { getGoodsKey } from '@/core/keys';
import { GrowingListView, useGrowingList } from '@/core/lists';
import { BottomBar, Button, colors, SearchBar } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import {
  type GoodsFilter,
  type GoodsListReply,
  type GoodsRow,
  readRows,
} from '../goodsLists/goodsListRequest';
import type { GoodsListType } from '../goodsLists/goodsLists';
import { loadGoods } from '../goodsLists/loadGoods';
import { type GoodsLine, readGoods } from '../rules/lines/goodsLine';
import { toggleGoods } from '../rules/selection/toggleGoods';
import { CategoryColumn } from './CategoryColumn';
import { QuickRow } from './QuickRow';
import { useCategoryColumn } from './useCategoryColumn';

interface Props {
  type?: GoodsListType;
  /** `zeroInventory` 1 leaves out goods without stock. */
  params?: GoodsFilter & { zeroInventory?: 0 | 1 };
  /** The goods that the calling page holds: those that it takes on meanwhile stay chosen too. */
  preProdata?: readonly GoodsLine[];
  /** Called with all chosen goods after every tap; without them the picker is to be hidden. */
  close?: (chosen?: GoodsLine[]) => void;
}

const nothing: readonly GoodsLine[] = [];
const noFilter: GoodsFilter = {};

/** Expenses name their goods by the id that this list gives them. */
function readListed(item?: GoodsListReply | null) {
  const { rows, total } = readRows(item);
  return { rows: rows.map((row) => ({ ...readGoods(row), id: row.id })), total };
}

/** Chooses goods without quantities; the whole content of a pop-up that its caller shows and hides. */
export function QuickGoodsPicker({ type, params = noFilter, preProdata: chosen = nothing, close }: Props) {
  const ask = useAsk();
  const column = useCategoryColumn('plain');
  const { listed } = column.state;
  const list = useGrowingList<GoodsRow, { listed: typeof listed; params: GoodsFilter }, GoodsListReply>({
    load: ({ text, size, page, filters }) => {
      const categoryId = typeof filters.listed === 'number' ? filters.listed : null;
      return loadGoods(ask, type || 4, { text, size, page, categoryId }, filters.params);
    },
    read: ({ item }) => readListed(item),
    filters: { listed, params },
    pull: 'shorten',
    search: { on: 'key', trim: true, size: 'keep' },
    refused: { rows: 'clear', fallback: '产品列表获取出错！' },
    onLoad: column.load,
  });

  const latest = useLatest({ chosen, close });
  const tap = useCallback((goods: GoodsRow) => {
    latest.current.close?.(toggleGoods(latest.current.chosen, goods));
  }, []);
  const ids = useMemo(() => new Set(chosen.map(({ goodsId }) => goodsId)), [chosen]);

  return (
    <View style={styles.picker}>
      <SearchBar
        value={list.text}
        placeholder="品名、条码、生产企业名字"
        onChange={list.setText}
        onSearch={list.restart}
      />
      <View style={styles.middle}>
        {column.exists ? <CategoryColumn column={column} /> : null}
        <View style={styles.list}>
          <GrowingListView
            list={list}
            joined
            extraData={ids}
            keyOf={getGoodsKey}
            row={(goods) => <QuickRow goods={goods} chosen={ids.has(goods.goodsId)} onTap={tap} />}
          />
        </View>
      </View>
      <BottomBar>
        <Button kind="quiet" title="返回" onPress={() => close?.()} />
      </BottomBar>
    </View>
  );
}

const styles = StyleSheet.create({
  picker: { flex: 1, backgroundColor: colors.group },
  middle: { flex: 1, flexDirection: 'row', borderTopWidth: 1, borderTopColor: colors.line },
  list: { flex: 1, minWidth: 0 },
});
