import { RecordList } from '@/core/records';
import { receiptRecords } from './paymentRecords';

const records = receiptRecords();

export default function ReceiptListScreen() {
  return <RecordList {...records} />;
}
