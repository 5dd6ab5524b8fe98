import { useEffect, useState } from 'react';
import { apiRequest } from '@/core/api';
import { pageSizefiftyNum } from '@/core/constants';
import { getGoodsKey } from '@/core/keys';
import { GrowingListView, ListSearch, useGrowingList } from '@/core/lists';
import { FilterModal, searchedTab, useFilterTabs } from '@/core/pickers';
import { Page, toast } from '@/core/ui';
import { type CircleGoods, goodsRowKey, readCircleGoods } from '@/documents';
import type { CircleSupplier } from '../../rules/supplier';
import { CircleGoodsRow } from '../ordering/CircleGoodsRow';
import { allCartsKeeper } from '../ordering/cartKeeper';
import { useCartTaps } from '../ordering/useCartTaps';

const supplierTab = {
  ...searchedTab('供货商', async (condition = '') => {
    const { item, ...reply } = await apiRequest('/business/circle/supplier/list', {
      condition,
      currentPage: 1,
      pageSize: pageSizefiftyNum,
    });
    return { ...reply, item: item?.list };
  }),
  multiple: false,
};

/** What the suppliers recommend, and how much of it lies in the carts. */
export default function RecommendedSupplierGoodsScreen() {
  const [cart] = useState(allCartsKeeper);
  const { shown } = cart.use();
  const filter = useFilterTabs([supplierTab]);
  const list = useGrowingList<CircleGoods, number[]>({
    load: ({ text, size, filters }) =>
      apiRequest('/business/circle/purchase/goods/recommend/list/batch', {
        supplierCompanyIds: filters,
        condition: text,
        currentPage: 1,
        pageSize: size,
      }),
    read: ({ item }) => ({ rows: (item?.list ?? []).map(readCircleGoods), total: item?.total ?? 0 }),
    filters: filter.records<CircleSupplier>(supplierTab.title).map(({ id }) => id),
    hold: filter.visible,
    refused: { fallback: '产品列表获取出错！' },
  });
  const after = (words: string) => () => {
    toast.success(words, 1000);
    void list.reload();
  };
  const { taps, popup } = useCartTaps({
    cart,
    onSaved: after('保存成功！'),
    onRemoved: after('删除成功！'),
  });
  useEffect(() => void cart.read(), [cart]);
  return (
    <Page
      scroll={false}
      banner={
        <ListSearch
          list={list}
          placeholder="品牌、品名、条码"
          filter={{ count: filter.badge, onPress: filter.open }}
        />
      }
    >
      <GrowingListView
        list={list}
        joined
        keyOf={goodsRowKey}
        extraData={shown}
        row={(goods) => <CircleGoodsRow goods={goods} line={shown.get(getGoodsKey(goods))} {...taps} />}
      />
      {filter.visible && <FilterModal {...filter.modal} />}
      {popup}
    </Page>
  );
}
