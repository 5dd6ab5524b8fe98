import { optionsOf } from '@/core/choices';
import { PickerCell, Pointed } from '@/core/ui';
import type { HeaderRowsProps, Named } from './entryKind';

/** The fields of a header that hold the id of a choice, and where its name stands. */
const names = {
  exPersonId: 'exPerson',
  companyWorkerId: 'companyWorker',
  warehouseId: 'warehouseName',
  warehouseId1: 'warehouseName1',
} as const;

interface Props extends Pick<HeaderRowsProps, 'work' | 'isRequired' | 'problemOf'> {
  label: string;
  field: keyof typeof names;
  list: readonly Named[];
}

/** A row of the header whose worker or warehouse is chosen from a list. */
export function HeaderChoice({ work, isRequired, problemOf, label, field, list }: Props) {
  const { header } = work.document;
  return (
    <Pointed problem={problemOf(field)}>
      <PickerCell
        label={label}
        required={isRequired(field)}
        options={optionsOf(list)}
        value={header[field]}
        name={header[names[field]]}
        onPick={(id) =>
          work.noteHeader({ [field]: id, [names[field]]: list.find((one) => one.id === id)?.name })
        }
      />
    </Pointed>
  );
}
