/*
 * Opens the receipt form for a stored receipt or a new one. A customer named in the route is
 * loaded first, because the start header needs the customer's name beside the id.
 */
import { StoredOrNew } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { loadCustomer } from '../loadCustomer';
import { PaymentEntry } from './PaymentEntry';

export default function ReceiptEntryScreen() {
  // Without a customerId the 0 stands for no customer, and start stays undefined when none is
  // loaded. goBack decides whether saving returns to the opening screen.
  const { id, customerId = 0, goBack } = useRouteParams<'新增收款'>();
  return (
    <StoredOrNew id={customerId} load={loadCustomer}>
      {(customer) => (
        <PaymentEntry
          kind="receipt"
          id={id}
          start={customer && { partnerId: customerId, partnerName: customer.name }}
          returns={goBack}
        />
      )}
    </StoredOrNew>
  );
}
