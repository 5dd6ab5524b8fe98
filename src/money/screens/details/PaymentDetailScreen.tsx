import { useRouteParams } from '@/core/nav';
import { StoredDetail } from '@/documents';
import { loadPayment } from '../loadPayment';
import { paymentSections } from './paymentSections';

export default function PaymentDetailScreen() {
  const { id } = useRouteParams<'付款单详情'>();
  return <StoredDetail id={id} load={loadPayment} sections={paymentSections} />;
}
