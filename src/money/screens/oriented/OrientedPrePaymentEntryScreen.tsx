import { apiRequest } from '@/core/api';
import { StoredOrNew } from '@/core/forms';
import { useRouteParams } from '@/core/nav';
import { PrePaymentEntry } from './PrePaymentEntry';

const load = (id: number) => apiRequest('/company/orient/payment/detail', { id });

export default function OrientedPrePaymentEntryScreen() {
  const { id = 0 } = useRouteParams<'修改定向预付款'>();
  return (
    <StoredOrNew id={id} load={load}>
      {(stored) => <PrePaymentEntry stored={stored && { ...stored, id }} />}
    </StoredOrNew>
  );
}
