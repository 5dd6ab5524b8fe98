import { useCallback, useState } from 'react';
import { useLatest } from '@/core/useLatest';

type Change<Document> = (document: Document) => Document;

/** A document under work. */
export interface Work<Document extends { header: object }> {
  document: Document;
  /** The document as it is now, for what runs after an answer or a press. */
  current: () => Document;
  /** Changes what sums follow from. `demanded` where goods came or went or the money to pay changed. */
  change: (next: Change<Document>, demanded?: boolean) => void;
  /** Changes what no sum follows from. */
  note: (next: Change<Document>) => void;
  noteHeader: (fields: Partial<Document['header']>) => void;
}

/** `total` brings a changed document's sums in line with its lines; give the same function at every drawing. */
export function useWork<Document extends { header: object }>(
  start: () => Document,
  total: (document: Document, demanded: boolean) => Document,
): Work<Document> {
  const [document, setDocument] = useState(start);
  const latest = useLatest(document);
  const current = useCallback(() => latest.current, []);
  const change = useCallback(
    (next: Change<Document>, demanded = false) => setDocument((old) => total(next(old), demanded)),
    [total],
  );
  const noteHeader = useCallback(
    (fields: Partial<Document['header']>) =>
      setDocument((old) => ({ ...old, header: { ...old.header, ...fields } })),
    [],
  );
  return { document, current, change, note: setDocument, noteHeader };
}
