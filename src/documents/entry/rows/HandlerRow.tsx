import { useEffect, useRef } from 'react';
import { optionsOf } from '@/core/choices';
import { type LoginRecord, useLogin } from '@/core/login';
import { PickerCell } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import { type Handled, handlerOf } from '../../rules/named';
import type { Work } from '../useWork';

/** The user who writes a document, also without a network and while he is still being signed in. */
export const useWriter = () => useLogin(({ offlineLogin }) => offlineLogin);

/**
 * Names the writer where a document names nobody. The device may know him by the number that he had in another company: the
 * sign-in then brings the present one.
 */
export function useNamedWriter(
  named: number | undefined,
  name: (writer: Partial<LoginRecord>) => void,
  active = true,
): void {
  const writer = useWriter();
  const taken = useRef<number>(undefined);
  const latest = useLatest(name);
  useEffect(() => {
    const open = !named || named === taken.current;
    if (!active || !open || !writer.workerId || writer.workerId === named) return;
    taken.current = writer.workerId;
    latest.current(writer);
  }, [active, named, writer]);
}

/** Who writes a document handles its goods, unless another worker is named. */
export function useOwnHandler<Document extends { header: Handled }>(
  { document, note }: Pick<Work<Document>, 'document' | 'note'>,
  isNew: boolean,
): void {
  useNamedWriter(
    document.header.exPersonId,
    ({ workerId, realname }) =>
      note((old) => ({ ...old, header: { ...old.header, exPersonId: workerId, exPerson: realname } })),
    isNew,
  );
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
