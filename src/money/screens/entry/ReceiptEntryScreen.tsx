import { useRouteParams } from '@/core/nav';
import { PaymentEntry } from './PaymentEntry';

export default function ReceiptEntryScreen() {
  const { id, customerId = 0, customerName, goBack } = useRouteParams<'新增收款'>();
  const start = { partnerId: customerId || undefined, partnerName: customerName };
  return <PaymentEntry kind="receipt" id={id} start={start} returns={goBack} />;
}
