import { createContext, type ReactNode, useContext, useMemo } from 'react';
import { Pointed } from '@/core/ui';
import { useMadeFrom } from '@/core/useMadeFrom';
import type { Refusal } from '../useWork';

/** The last save that was refused, for the rows and fields that it speaks of. */
export const SaveRefused = createContext<Refusal['said'] | undefined>(undefined);

interface Props {
  /** What the user is told while the row lacks its value. */
  missing: string | false;
  children: ReactNode;
}

/** A row that no document goes without: each save that is refused for it marks it and brings it into view. */
export function Needed({ missing, children }: Props) {
  const refused = useContext(SaveRefused);
  const problem = useMemo(() => (refused && missing ? { text: missing } : undefined), [refused, missing]);
  return <Pointed problem={problem}>{children}</Pointed>;
}

/** The words of a refused save that begin with a field's caption, until its value changes. */
export function useRefusedFor(label: string, value: unknown): string | undefined {
  const refused = useContext(SaveRefused);
  const [valueThen] = useMadeFrom(refused, () => value);
  const about = refused?.words?.replaceAll('帐', '账').startsWith(label.replace(/[：:]$/, ''));
  return about && value === valueThen ? refused?.words : undefined;
}
