import { useRouteParams } from '@/core/nav';
import { MoneyDetail } from './MoneyDetail';
import { loadPayment, receiptSections } from './paymentSections';

export default function ReceiptDetailScreen() {
  const { id } = useRouteParams<'收款单详情'>();
  return <MoneyDetail id={id} load={loadPayment} sections={receiptSections} />;
}
