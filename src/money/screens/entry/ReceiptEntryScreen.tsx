import { useRouteParams } from '@/core/nav';
import { PaymentEntry } from './PaymentEntry';

export default function ReceiptEntryScreen() {
  const { id, customerId = 0, customerName, goBack } = useRouteParams<'新增收款'>();
  const start = { partnerId: customerId || undefined, partnerName: customerName };
  // The screen may be opened for another customer while it is on the stack.
  return <PaymentEntry key={customerId} kind="receipt" id={id} start={start} returns={goBack} />;
}
