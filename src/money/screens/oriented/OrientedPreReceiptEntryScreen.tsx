import { apiRequest } from '@/core/api';
import { StoredOrNew } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { PreReceiptEntry } from './PreReceiptEntry';

const load = (id: number) => apiRequest('/customer/orient/payment/detail', { id });

export default function OrientedPreReceiptEntryScreen() {
  const { id = 0 } = useRouteParams<'修改定向预收款'>();
  return (
    <StoredOrNew id={id} load={load}>
      {(stored) => <PreReceiptEntry stored={stored && { ...stored, id }} />}
    </StoredOrNew>
  );
}
