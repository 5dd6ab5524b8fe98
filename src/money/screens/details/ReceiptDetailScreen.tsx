import { useRouteParams } from '@/core/nav';
import { StoredDetail } from '@/documents';
import { loadPayment } from '../loadPayment';
import { receiptSections } from './paymentSections';

export default function ReceiptDetailScreen() {
  const { id } = useRouteParams<'收款单详情'>();
  return <StoredDetail id={id} load={loadPayment} sections={receiptSections} />;
}
