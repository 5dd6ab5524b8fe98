/*
 * Lists customers with their contact data and number of goods, searchable by name or contact, and
 * opens the data screen of the one chosen. RecordList does the loading and drawing; this screen
 * gives it the request, the facts and the single action.
 */
import { apiRequest } from '@/core/api';
import { openRoute } from '@/core/nav';
import { type RecordFacts, RecordList } from '@/core/records';
import type { DataCustomer } from '../../rules/customerData';

/**
 * Type, contact and phone are shown as words, only the number of goods as a number.
 */
const facts = (customer: DataCustomer): RecordFacts => ({
  name: { label: '客户：', value: customer.customerName },
  lines: [
    [
      { label: '客户类型：', value: customer.customerTypeName, as: 'word' },
      { label: '联系人：', value: customer.contactor, as: 'word' },
    ],
    [
      { label: '联系电话：', value: customer.phone, as: 'word' },
      { label: '产品数量：', value: customer.number, as: 'number' },
    ],
  ],
});

/** The customers who let the company see what they hold and sell of its goods. */
export default function CustomerDataListScreen() {
  // Only the size varies, the page is fixed at the string '1'.
  return (
    <RecordList<DataCustomer>
      placeholder="客户名称、联系人"
      load={({ text, size }) =>
        apiRequest('/customer/data/list', { condition: text, currentPage: '1', pageSize: size })
      }
      facts={facts}
      title={({ customerName }) => customerName}
      actions={({ customerId, customerName, customerOnlineId }) => [
        {
          text: '详情',
          // The customer's online id travels as supplierId; the detail screen turns it back into
          // customerOnlineId for its requests.
          run: () =>
            openRoute('客户数据详情', { id: customerId, name: customerName, supplierId: customerOnlineId }),
        },
      ]}
      back={null}
    />
  );
}
