/*
 * Loads what a customer has sold and draws a card for each sale. The query and the search counter
 * from the detail screen act as filters, and a press on a sale that has a spot offers its map.
 */
import { apiRequest } from '@/core/api';
import { GrowingListView, quiet, useGrowingList } from '@/core/lists';
import { openRoute } from '@/core/nav';
import { RecordCard, type RecordFacts, useRowActions } from '@/core/records';
import type { CustomerSale } from '../../rules/customerData';
import type { CustomerGoodsProps } from './CustomerStocks';

const facts = (sale: CustomerSale): RecordFacts => ({
  lines: [
    [{ label: '品名：', value: sale.goodsName, as: 'name' }],
    [
      { label: '品牌：', value: sale.brandName, as: 'word' },
      { label: '条码：', value: sale.barcode },
    ],
    [
      { label: '箱规：', value: sale.packnorms },
      { label: '单位：', value: sale.unit },
    ],
    [
      { label: '数量：', value: sale.saleNumber, as: 'number' },
      { label: '时间：', value: sale.saleTime },
    ],
  ],
});

/**
 * The counter is part of the filters but never sent; it is there so that the same query can be
 * asked again.
 */
export function CustomerSales({ asked, searches }: CustomerGoodsProps) {
  const list = useGrowingList<CustomerSale, unknown>({
    start: 20,
    ...quiet,
    filters: { asked, searches },
    // The service is asked with empty company and dates, so only the customer and the search text
    // narrow the sales.
    load: ({ size }) =>
      apiRequest('/customer/data/sale/list', {
        ...asked,
        companyId: '',
        startDate: '',
        endDate: '',
        currentPage: '1',
        pageSize: size,
      }),
  });
  const { selected, open } = useRowActions<CustomerSale>(
    ({ goodsName }) => goodsName,
    (sale) => [
      {
        text: '查看热点地图',
        // The whole sale goes along as route parameters, with the customer's online id added as
        // supplierId.
        run: () => openRoute('产品热点地图', { ...sale, supplierId: asked.customerOnlineId }),
      },
    ],
  );
  // A missing spotId counts as 0, and such a card cannot be pressed. The selected row goes in as
  // extraData so that the list redraws when the selection changes.
  return (
    <GrowingListView
      list={list}
      extraData={selected}
      row={(row) => (
        <RecordCard
          row={row}
          facts={facts}
          selected={row === selected}
          onPress={(row.spotId ?? 0) > 0 ? open : undefined}
        />
      )}
    />
  );
}
