import { useRef } from 'react';
import type { View } from 'react-native';
import type { ApiResult } from '@/core/api';
import { useRecord } from '@/core/forms';
import { type DetailSection, DocumentDetail, useDocumentShare } from '@/documents';

interface Props<Document> {
  id?: number;
  load: (id: number) => Promise<ApiResult<Document>>;
  sections: (document: Document, id: number) => readonly DetailSection[];
}

/** A stored purchase document for reading, and to be shared as a picture of all its groups. */
export function PurchaseDetail<Document>({ id = 0, load, sections }: Props<Document>) {
  const record = useRecord(() => load(id), id);
  const view = useRef<View>(null);
  useDocumentShare(record.value && { view });
  return (
    <DocumentDetail record={record} sections={record.value ? sections(record.value, id) : []} view={view} />
  );
}
