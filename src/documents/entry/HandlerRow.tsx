import { PickerCell } from '@/core/ui';
import { type Handled, handlerOf } from '../rules/handler';
import { optionsOf } from './optionsOf';
import type { Work } from './useWork';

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
