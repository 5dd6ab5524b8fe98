import type { ReactNode } from 'react';
import { Facts, type FactsProps } from './Facts';
import { Group } from './Group';

interface Props {
  title: string;
  lines: FactsProps['lines'];
  /** What stands below the facts, such as pictures. */
  children?: ReactNode;
}

/** One card of a detail screen: what it is about, and the facts line by line. */
export function FieldCard({ title, lines, children }: Props) {
  return (
    <Group title={title} inset>
      <Facts size={15} lines={lines} />
      {children}
    </Group>
  );
}
