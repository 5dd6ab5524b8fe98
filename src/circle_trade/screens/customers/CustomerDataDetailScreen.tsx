/*
 * Switches between a customer's stock and sales under one search box. The screen owns the text,
 * the tab and a counter; both lists receive the same query and do their own loading.
 */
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
  // Undefined until the first typing. Clearing the box leaves an empty string, so searched stays
  // true.
  const [condition, setCondition] = useState<string>();
  const [searches, setSearches] = useState(0);
  // The counter makes a repeated search differ from the last one even when the text is the same.
  const reload = () => setSearches(searches + 1);
  const asked = { customerId: id, customerOnlineId: supplierId, condition: condition ?? '' };
  // Whoever has searched once is shown more of the stock from then on.
  const searched = condition !== undefined;
  // When searched turns true the key changes, which mounts the stock list anew with a start of 50
  // instead of 20.
  return (
    <Page
      scroll={false}
      banner={
        <>
          <SearchBar
            placeholder="品名、条码"
            value={asked.condition}
            onChange={setCondition}
            onSearch={reload}
          />
          <TabHeaderView
            data={tabs}
            value={tab}
            onChange={(chosen) => {
              // Raising the counter here makes the list ask again on a tab press too.
              setTab(chosen);
              reload();
            }}
          />
        </>
      }
    >
      {tab === 0 ? (
        <CustomerStocks key={String(searched)} asked={asked} searches={searches} start={searched ? 50 : 20} />
      ) : (
        <CustomerSales asked={asked} searches={searches} />
      )}
    </Page>
  );
}
