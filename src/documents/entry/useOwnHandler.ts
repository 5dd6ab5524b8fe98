import { useEffect } from 'react';
import type { Handled } from '../rules/handler';
import type { Work } from './useWork';

/** Who writes a document handles its goods, unless another worker is named. */
export function useOwnHandler<Document extends { header: Handled }>(
  { document, note }: Pick<Work<Document>, 'document' | 'note'>,
  isNew: boolean,
  { workerId, realname }: { workerId?: number; realname?: string },
): void {
  // A client opened right on this screen is still signing in, and an old draft may name nobody.
  const missing = isNew && !document.header.exPersonId;
  useEffect(() => {
    if (!missing || !workerId) return;
    note((old) => ({ ...old, header: { ...old.header, exPersonId: workerId, exPerson: realname } }));
  }, [missing, workerId, realname, note]);
}
