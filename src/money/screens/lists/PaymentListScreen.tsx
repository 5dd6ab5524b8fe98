import { RecordList } from '@/core/records';
import { paymentRecords } from './paymentRecords';

const records = paymentRecords();

export default function PaymentListScreen() {
  return <RecordList {...records} />;
}
