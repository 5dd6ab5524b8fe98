/*
 * Shows one stored outbound document and offers it for sharing as a card. The card names the
 * user's own company from the login as the supplier, and takes the order id from the route and the
 * creation time from the loaded document.
 */
import { apiRequest } from '@/core/api';
import { useLogin } from '@/core/login';
import { useRouteParams } from '@/core/nav';
import { StoredDetail } from '@/documents';
import { outboundSections } from './outboundSections';

const load = (id: number) => apiRequest('/inventory/outbound/sale/detail', { id });

export default function SalesOutboundDetailScreen() {
  const { id = 0 } = useRouteParams<'销售出库单详情'>();
  const { companyName, companyId } = useLogin(({ login }) => login);
  return (
    <StoredDetail
      id={id}
      load={load}
      sections={outboundSections}
      share={({ createdTime }) => ({
        card: {
          supplierName: companyName,
          supplierId: companyId,
          orderId: id,
          createdTime,
          description: '销售出库单分享',
        },
      })}
    />
  );
}
