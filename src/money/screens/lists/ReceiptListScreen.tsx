import { useState } from 'react';
import { DocumentRecords } from '@/documents';
import { receiptRecords } from './paymentRecords';

export default function ReceiptListScreen() {
  // Starts with the documents of the day on which it is opened.
  const [records] = useState(receiptRecords);
  return <DocumentRecords {...records} />;
}
