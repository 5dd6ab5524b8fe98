import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { useRecord } from '@/core/forms';
import { type GrowingList, useGrowingList } from '@/core/lists';
import { type FilterModalProps, useFilterTabs } from '@/core/pickers';
import { useItem } from '@/core/useAnswer';
import { type CircleGoods, type CustomerPromotion, goodsRowKey, readCircleGoods } from '@/documents';
import { type CatalogueTab, fixedTabs, loadCatalogue } from './catalogueTabs';

interface Filters {
  tab: CatalogueTab;
  promotionIds?: number[];
}

interface Catalogue {
  tabs: readonly { id: CatalogueTab; name: string }[];
  tab: CatalogueTab;
  show: (tab: CatalogueTab) => void;
  list: GrowingList<CircleGoods>;
  promotions: readonly CustomerPromotion[];
  /** Chooses the promotion whose goods are listed. */
  filter: FilterModalProps;
}

const promotionTab = '促销活动';

/** What a supplier offers, by kinds and categories. */
export function useCatalogue(supplierId: number): Catalogue {
  const [tab, setTab] = useState<CatalogueTab>('all');
  const categories = useItem(supplierId, () => apiRequest('/category/supplier/list', supplierId));
  const offered = useRecord(() => apiRequest('/business/circle/purchase/promotion/list', { supplierId }));
  const promotions = offered.value ?? [];
  const filter = useFilterTabs([
    {
      title: promotionTab,
      multiple: false,
      dataFormat: { label: 'name', value: 'id' },
      choices: promotions,
    },
  ]);
  const [promotion] = filter.records<CustomerPromotion>(promotionTab);
  const chosen = tab === 'promotion' && promotion ? { promotionIds: [promotion.id] } : undefined;
  const list = useGrowingList<CircleGoods, Filters>({
    load: ({ text, page, size, filters }) => loadCatalogue({ supplierId, text, page, size, ...filters }),
    read: ({ item }) => ({ rows: (item?.list ?? []).map(readCircleGoods), total: item?.total ?? 0 }),
    filters: { tab, ...chosen },
    pages: 'append',
    keyOf: goodsRowKey,
    pull: 'restart',
    search: { on: 'key', trim: true },
    refused: { rows: 'own', fallback: '产品列表获取出错！' },
  });
  return {
    tabs: [...fixedTabs, ...(categories ?? [])],
    tab,
    show: (next) => {
      setTab(next);
      if (next !== 'promotion') return;
      if (offered.state === 'refused') offered.retry();
      filter.open();
    },
    list,
    promotions,
    filter: filter.modal,
  };
}
