import type { ReactNode } from 'react';
import { Cell, Group } from '@/core/ui';

export interface InfoLine {
  label: string;
  value?: string | number;
  /** After the value. */
  mark?: ReactNode;
}

/** What the service holds, to be read; lines that do not apply are left out by a false value. */
export function InfoLines({ lines }: { lines: readonly (InfoLine | false)[] }) {
  const shown = lines.filter((line) => line !== false);
  return (
    <Group divided>
      {shown.map(({ label, value, mark }) => (
        <Cell key={label} label={label} value={value ?? ''} right={mark} />
      ))}
    </Group>
  );
}
