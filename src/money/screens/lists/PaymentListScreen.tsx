import { useState } from 'react';
import { DocumentRecords } from '@/documents';
import { paymentRecords } from './paymentRecords';

export default function PaymentListScreen() {
  // Starts with the documents of the day on which it is opened.
  const [records] = useState(paymentRecords);
  return <DocumentRecords {...records} />;
}
