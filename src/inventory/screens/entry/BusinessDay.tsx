import { DateCell } from '@/core/ui';
import type { HeaderRowsProps } from './entryKind';

interface Props extends Pick<HeaderRowsProps, 'work'> {
  label: string;
}

/** The day of the business; until one is chosen, that on which the document was made. */
export function BusinessDay({ work, label }: Props) {
  const { reservedStr6, createdTime } = work.document.header;
  return (
    <DateCell
      label={label}
      value={reservedStr6 || createdTime}
      onPick={(day) => work.noteHeader({ reservedStr6: day })}
    />
  );
}
