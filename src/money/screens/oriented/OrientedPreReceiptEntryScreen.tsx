import { apiRequest } from '@/core/api';
import { PreReceiptEntry } from './PreReceiptEntry';
import { StoredOrNew } from './StoredOrNew';

const load = (id: number) => apiRequest('/customer/orient/payment/detail', { id });

export default function OrientedPreReceiptEntryScreen() {
  return <StoredOrNew load={load}>{(stored) => <PreReceiptEntry stored={stored} />}</StoredOrNew>;
}
