import { useRouteParams } from '@/core/nav';
import { loadPayment } from '../loadPayment';
import { MoneyDetail } from './MoneyDetail';
import { receiptSections } from './paymentSections';

export default function ReceiptDetailScreen() {
  const { id } = useRouteParams<'收款单详情'>();
  return <MoneyDetail id={id} load={loadPayment} sections={receiptSections} />;
}
