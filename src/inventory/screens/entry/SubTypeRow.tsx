import { PickerCell, Pointed } from '@/core/ui';
import type { HeaderRowsProps } from './entryKind';

interface Props extends Pick<HeaderRowsProps, 'work' | 'isRequired' | 'problemOf'> {
  label: string;
  types: readonly { value: number; label: string }[];
}

/** What kind of out-bound or in-bound document it is. */
export function SubTypeRow({ work, isRequired, problemOf, label, types }: Props) {
  const { subType, outboundType = subType } = work.document.header;
  return (
    <Pointed problem={problemOf('subType')}>
      <PickerCell
        label={label}
        required={isRequired('subType')}
        options={types}
        value={outboundType}
        onPick={(subType) => work.noteHeader({ subType, outboundType: subType })}
      />
    </Pointed>
  );
}
