import { useRouteParams } from '@/core/nav';
import { PaymentEntry } from './PaymentEntry';
import { StoredPayment } from './StoredPayment';

export default function PaymentEntryScreen() {
  const { id = 0 } = useRouteParams<'新增付款'>();
  return id > 0 ? <StoredPayment key={id} kind="payment" id={id} /> : <PaymentEntry kind="payment" />;
}
