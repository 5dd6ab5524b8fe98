import { useState } from 'react';
import { RecordList } from '@/core/records';
import { receiptRecords } from './paymentRecords';

export default function ReceiptListScreen() {
  // Starts with the documents of the day on which it is opened.
  const [records] = useState(receiptRecords);
  return <RecordList {...records} />;
}
