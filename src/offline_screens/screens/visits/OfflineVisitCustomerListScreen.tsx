import { useCallback, useEffect, useState } from 'react';
import { useRefresh } from '@/core/login';
import { openRoute } from '@/core/nav';
import { RecordList } from '@/core/records';
import { type CustomerToVisit, getKhbfDatalist, getKhbfVisiting } from '@/offline_store';
import { asPage } from '../lists/asPage';
import { VisitCustomerFacts } from './VisitCustomerFacts';

/** The customer whose visit has not ended. */
function useVisitedCustomer(): number | undefined {
  const [id, setId] = useState<number>();
  const look = useCallback(async () => {
    const { code, item } = await getKhbfVisiting();
    setId((code === 0 && item?.customerId) || undefined);
  }, []);
  useEffect(() => {
    void look();
  }, [look]);
  useRefresh(['离线客户拜访', '离线正在拜访'], look);
  return id;
}

/** Whom a salesman can visit without a network. */
export default function OfflineVisitCustomerListScreen() {
  const visited = useVisitedCustomer();
  const facts = useCallback(
    (customer: CustomerToVisit) => (
      <VisitCustomerFacts customer={customer} visiting={customer.id === visited} />
    ),
    [visited],
  );
  return (
    <RecordList
      placeholder="客户名称、联系人"
      growth={growth}
      load={({ text, page, size }) =>
        getKhbfDatalist({ keyword: text, currentPage: page, pageSize: size }).then(asPage)
      }
      facts={facts}
      title={({ customerName }) => customerName}
      actions={({ customerId, customerName }) => [
        {
          text: '离线进店拜访',
          run: () => openRoute('离线进店拜访', { customerId, customerName: customerName ?? '' }),
        },
      ]}
      event="离线客户拜访"
      back="离线应用"
    />
  );
}

const growth = { pages: 'append', search: { on: 'key' } } as const;
