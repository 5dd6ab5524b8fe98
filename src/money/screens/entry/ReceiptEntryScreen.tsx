import { useRouteParams } from '@/core/nav';
import { PaymentEntry } from './PaymentEntry';
import { StoredPayment } from './StoredPayment';

export default function ReceiptEntryScreen() {
  const { id = 0, customerId = 0, customerName, goBack = false } = useRouteParams<'新增收款'>();
  if (id > 0) return <StoredPayment key={id} kind="receipt" id={id} />;
  const start = { partnerId: customerId || undefined, partnerName: customerName };
  return <PaymentEntry key={-customerId} kind="receipt" start={start} returns={goBack} />;
}
