import { createContext, useContext } from 'react';
import type { DocumentField, SaveProblem } from '../../rules/checks/spokenFailure';

/** Why the last save was refused, for the rows and fields that it speaks of. */
export const SaveRefused = createContext<SaveProblem | undefined>(undefined);

/** The values that refusals speak of. Their fields are drawn anew whenever a page is turned or a sheet opened. */
const refusedValues = new WeakMap<SaveProblem, unknown>();

/** What a refused save found wrong with a field, until its value changes. */
export function useRefusedFor(field: DocumentField | undefined, value: unknown): SaveProblem | undefined {
  const refused = useContext(SaveRefused);
  if (!field || refused?.field !== field) return undefined;
  if (!refusedValues.has(refused)) refusedValues.set(refused, value);
  return refusedValues.get(refused) === value ? refused : undefined;
}
