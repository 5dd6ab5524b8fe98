/*
 * Requests the payment detail for an id, and StoredRecord hands the loaded record to the form
 * together with the kind.
 */
import { apiRequest } from '@/core/api';
import { StoredRecord, useRecord } from '@/core/forms';
import type { PaymentKind } from '../../rules/paymentLines';
import { PaymentEntry } from './PaymentEntry';

/** Changes a stored receipt or payment. */
export function StoredPayment({ kind, id }: { kind: PaymentKind; id: number }) {
  const record = useRecord(() => apiRequest('/payment/detail', { id }), id);
  return (
    <StoredRecord record={record}>{(stored) => <PaymentEntry kind={kind} stored={stored} />}</StoredRecord>
  );
}
