import { useRouteParams } from '@/core/nav';
import { loadPayment } from '../loadPayment';
import { MoneyDetail } from './MoneyDetail';
import { paymentSections } from './paymentSections';

export default function PaymentDetailScreen() {
  const { id } = useRouteParams<'付款单详情'>();
  return <MoneyDetail id={id} load={loadPayment} sections={paymentSections} />;
}
