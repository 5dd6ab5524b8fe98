import { useCallback } from 'react';
import { openRoute } from '@/core/nav';
import { RecordList } from '@/core/records';
import { useVisitedCustomer } from '@/field_work';
import { type CustomerToVisit, getKhbfDatalist, getKhbfVisiting } from '@/offline_store';
import { asPage } from '../lists/asPage';
import { VisitCustomerFacts } from './VisitCustomerFacts';

/** Whom a salesman can visit without a network. */
export default function OfflineVisitCustomerListScreen() {
  const { visited } = useVisitedCustomer(getKhbfVisiting, events);
  const facts = useCallback(
    (customer: CustomerToVisit) => (
      <VisitCustomerFacts customer={customer} visiting={customer.id === visited} />
    ),
    [visited],
  );
  return (
    <RecordList
      placeholder="客户名称、联系人"
      behaviour={behaviour}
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

const events = ['离线客户拜访', '离线正在拜访'] as const;
const behaviour = { pages: 'append', search: { on: 'key' } } as const;
