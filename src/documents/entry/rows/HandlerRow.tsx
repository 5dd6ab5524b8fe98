import { useEffect } from 'react';
import { optionsOf } from '@/core/choices';
import { useLogin } from '@/core/login';
import { PickerCell } from '@/core/ui';
import { type Handled, handlerOf } from '../../rules/named';
import type { Work } from '../useWork';

/** The user who writes a document, also without a network and while he is still being signed in. */
export const useWriter = () => useLogin(({ offlineLogin }) => offlineLogin);

/** Who writes a document handles its goods, unless another worker is named. */
export function useOwnHandler<Document extends { header: Handled }>(
  { document, note }: Pick<Work<Document>, 'document' | 'note'>,
  isNew: boolean,
): void {
  const { workerId, realname } = useWriter();
  // A client opened right on this screen is still signing in, and an old draft may name nobody.
  const missing = isNew && !document.header.exPersonId;
  useEffect(() => {
    if (!missing || !workerId) return;
    note((old) => ({ ...old, header: { ...old.header, exPersonId: workerId, exPerson: realname } }));
  }, [missing, workerId, realname, note]);
}

interface Props<Document extends { header: Handled }> {
  work: Work<Document>;
  lookups: Parameters<typeof handlerOf>[1];
  label: string;
}

export function HandlerRow<Document extends { header: Handled }>({ work, lookups, label }: Props<Document>) {
  const { document, note } = work;
  return (
    <PickerCell
      label={label}
      options={optionsOf(lookups.workers)}
      value={document.header.exPersonId}
      name={handlerOf(document, lookups)}
      onPick={(exPersonId) => {
        const exPerson = lookups.workers.find(({ id }) => id === exPersonId)?.name;
        note((old) => ({ ...old, header: { ...old.header, exPersonId, exPerson } }));
      }}
    />
  );
}
