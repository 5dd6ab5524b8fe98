import ArrowUpDown from 'lucide-react-native/icons/arrow-up-down';
import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { GrowingListView, ListSearch, useGrowingList } from '@/core/lists';
import { useLeave, useShown } from '@/core/nav';
import { trimSpace } from '@/core/numbers';
import { FilterModal, SortPicker, useFilterTabs } from '@/core/pickers';
import { useRowActions } from '@/core/records';
import { IconButton, Page } from '@/core/ui';
import { ScanInTitle } from '@/documents';
import type { GoodsItem, GoodsListBody } from '../../rules/goodsList';
import { findByBarcode } from './findByBarcode';
import { GoodsRow } from './GoodsRow';
import { goodsActions } from './goodsActions';
import { filterFields, goodsTabs, unsorted } from './goodsFilters';

export default function GoodsManagementScreen() {
  const [sorting, setSorting] = useState(false);
  const [order, setOrder] = useState(unsorted);
  const filter = useFilterTabs(goodsTabs);
  const list = useGrowingList<GoodsItem, ReturnType<typeof filterFields>>({
    load: ({ text, size, filters }) => {
      const { categoryId, online, supplierId, valid, sortRule } = filters;
      const body: GoodsListBody = {
        categoryId,
        online,
        supplierId,
        condition: trimSpace(text),
        currentPage: 1,
        pageSize: size,
        valid,
        sortRule,
      };
      return apiRequest('/company/goods/list', body);
    },
    filters: filterFields(filter, order),
    hold: filter.visible || sorting,
    pull: 'restart',
    search: { on: 'key', size: 'keep' },
    refused: { rows: 'clear', show: 'none' },
    events: '商品管理',
  });
  const { selected, open } = useRowActions<GoodsItem>(
    ({ code }) => code,
    (goods) => goodsActions(goods, list.reload),
  );

  useLeave({ to: '应用' });
  const shown = useShown();

  const sorted = order.filter(({ sort }) => sort !== '').length;
  return (
    <Page
      scroll={false}
      banner={
        <ListSearch
          list={list}
          placeholder="品名/条码/品牌"
          filter={{ count: filter.badge, onPress: filter.open }}
          left={
            <IconButton
              icon={ArrowUpDown}
              label="排序"
              text
              badge={sorted}
              onPress={() => setSorting(!sorting)}
            />
          }
        />
      }
    >
      <GrowingListView
        list={list}
        extraData={selected}
        row={(goods) => <GoodsRow goods={goods} selected={goods === selected} onPress={open} />}
      />
      <FilterModal {...filter.modal} />
      <SortPicker
        visible={sorting}
        data={order}
        multiple={false}
        close={(changed) => (changed ? setOrder(changed) : setSorting(false))}
      />
      <ScanInTitle
        onCode={(barcode) => {
          if (barcode) void findByBarcode(barcode, list.size, shown);
        }}
      />
    </Page>
  );
}
