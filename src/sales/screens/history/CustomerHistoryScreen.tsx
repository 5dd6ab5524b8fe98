import { useState } from 'react';
import { useHeader, useRouteParams } from '@/core/nav';
import { Page, TabHeaderView } from '@/core/ui';
import { CustomerDocumentHistoryTab, useCustomerDocuments } from './CustomerDocumentHistoryTab';
import { CustomerLineHistoryTab } from './CustomerLineHistoryTab';
import { useLineHistory } from './useLineHistory';

const tabs = ['单据历史数据', '明细历史数据'];

/** What one customer bought and brought back. Both searches last as long as the screen. */
export default function CustomerHistoryScreen() {
  const { customerId = 0, customerName } = useRouteParams<'历史明细'>();
  useHeader({ title: customerName || '历史数据' });
  const [tab, setTab] = useState(0);
  const documents = useCustomerDocuments(customerId);
  const lines = useLineHistory(customerId);
  return (
    <Page scroll={false} banner={<TabHeaderView data={tabs} value={tab} onChange={setTab} />}>
      {tab === 0 ? (
        <CustomerDocumentHistoryTab list={documents} />
      ) : (
        <CustomerLineHistoryTab history={lines} />
      )}
    </Page>
  );
}
