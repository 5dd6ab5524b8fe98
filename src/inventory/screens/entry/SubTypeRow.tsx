import { PickerCell, Pointed } from '@/core/ui';
import type { HeaderRowsProps } from './entryKind';

interface Props extends Pick<HeaderRowsProps, 'work' | 'problemOf'> {
  label: string;
  types: readonly { value: number; label: string }[];
}

/** What kind of out-bound or in-bound document it is. */
export function SubTypeRow({ work, problemOf, label, types }: Props) {
  const { outboundType } = work.document.header;
  return (
    <Pointed problem={problemOf('subType')}>
      <PickerCell
        label={label}
        options={types}
        value={outboundType}
        onPick={(subType) => work.noteHeader({ subType, outboundType: subType })}
      />
    </Pointed>
  );
}
