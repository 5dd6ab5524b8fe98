import { useState } from 'react';
import { RecordList } from '@/core/records';
import { paymentRecords } from './paymentRecords';

export default function PaymentListScreen() {
  // Starts with the documents of the day on which it is opened.
  const [records] = useState(paymentRecords);
  return <RecordList {...records} />;
}
