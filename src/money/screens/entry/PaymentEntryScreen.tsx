/*
 * Opens the payment form with the route's id; without one, PaymentEntry falls back to 0 and starts
 * a new payment.
 */
import { useRouteParams } from '@/core/nav';
import { PaymentEntry } from './PaymentEntry';

export default function PaymentEntryScreen() {
  const { id } = useRouteParams<'新增付款'>();
  return <PaymentEntry kind="payment" id={id} />;
}
