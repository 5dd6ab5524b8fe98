import type { Problem } from '@/core/problem';

/** The rows and amounts of a document, as its checks name them. Its lines say for themselves what is wrong with them. */
export type DocumentField =
  | 'companyWorkerId'
  | 'departId'
  | 'warehouseId'
  | 'settlement'
  | 'fund'
  | 'fees'
  | 'subCost'
  | 'otherFees'
  | 'accounts';

/** Why a document can't be saved; without a field where several may be to blame. */
export type SaveProblem = Omit<Problem, 'field'> & { field?: DocumentField };

/** What a check found wrong, or only the words for it; nothing where all is well. */
export type Found = SaveProblem | string | false | undefined;

/** What a check found waits for the other checks, unless it ends them. */
export type Finding = Found | { ends: Found };

/** The one problem that the user hears of: of those that wait the last one speaks. */
export function spokenFailure(findings: readonly Finding[]): SaveProblem | undefined {
  let spoken: Found;
  for (const finding of findings) {
    if (typeof finding !== 'object' || !('ends' in finding)) spoken = finding || spoken;
    else if (finding.ends) {
      spoken = finding.ends;
      break;
    }
  }
  return typeof spoken === 'string' ? { text: spoken } : spoken || undefined;
}
