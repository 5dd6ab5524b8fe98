import { useReducer } from 'react';
import type { WrongLines } from '../rules/checks/checkLines';

/** What refused saves found wrong in the lines, as far as it is not mended yet. */
export interface Refusal {
  lines: WrongLines;
  /** Each further refused save leads to the lines once more. */
  times: number;
}

/** The lines that stop a save, once one was refused. */
export function useWrongLines(find: () => WrongLines): { wrong?: Refusal; refuse: () => void } {
  const [times, refuse] = useReducer((before: number) => before + 1, 0);
  return { wrong: times > 0 ? { lines: find(), times } : undefined, refuse };
}
