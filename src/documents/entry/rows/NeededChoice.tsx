import { type ComponentProps, useContext, useMemo } from 'react';
import { PickerCell, Pointed } from '@/core/ui';
import type { DocumentField } from '../../rules/checks/spokenFailure';
import { SaveRefused, useRefusedFor } from './saveRefused';

interface Props extends ComponentProps<typeof PickerCell<number>> {
  field: DocumentField;
  /** Said while nothing is chosen, whatever else a save was refused for. */
  missing?: string;
}

/** A row that no document goes without: each save that is refused for it marks it and brings it into view. */
export function NeededChoice({ field, missing, ...row }: Props) {
  const { value } = row;
  const refused = useContext(SaveRefused);
  const spoken = useRefusedFor(field, value);
  const empty = useMemo(
    () => (refused && !value && missing ? { text: missing } : undefined),
    [refused, value, missing],
  );
  return (
    <Pointed problem={empty ?? spoken}>
      <PickerCell {...row} />
    </Pointed>
  );
}
