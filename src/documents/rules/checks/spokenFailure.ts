/** What a check found wrong, in words for the user; nothing where all is well. */
type Words = string | false | undefined;

/** The words of a check wait for the other checks, unless they end them. */
export type Finding = Words | { ends: Words };

/** The one message that the user gets of a document's checks: of those that wait the last one speaks. */
export function spokenFailure(findings: readonly Finding[]): string | undefined {
  let waiting: string | undefined;
  for (const finding of findings) {
    if (typeof finding !== 'object') waiting = finding || waiting;
    else if (finding.ends) return finding.ends;
  }
  return waiting;
}
