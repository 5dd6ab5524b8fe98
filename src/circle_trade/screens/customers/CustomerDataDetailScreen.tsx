import { useState } from 'react';
import { useHeader, useRouteParams } from '@/core/nav';
import { Page, SearchBar, TabHeaderView } from '@/core/ui';
import { CustomerSales } from './CustomerSales';
import { CustomerStocks } from './CustomerStocks';

const tabs = ['库存', '销售'] as const;

/** What one customer holds and sells of the company's goods. */
export default function CustomerDataDetailScreen() {
  const { id, name = '', supplierId } = useRouteParams<'客户数据详情'>();
  useHeader({ title: `${name}[数据查看]` });
  const [tab, setTab] = useState(0);
  const [condition, setCondition] = useState('');
  const [searches, setSearches] = useState(0);
  const asked = { customerId: id, customerOnlineId: supplierId, condition };
  const Goods = tab === 0 ? CustomerStocks : CustomerSales;
  return (
    <Page
      scroll={false}
      banner={
        <>
          <SearchBar
            placeholder="品名、条码"
            value={condition}
            onChange={setCondition}
            onSearch={() => setSearches(searches + 1)}
          />
          <TabHeaderView data={tabs} value={tab} onChange={setTab} />
        </>
      }
    >
      {/* A search begins with a longer list. */}
      <Goods key={condition ? 'found' : 'all'} asked={asked} searches={searches} />
    </Page>
  );
}
