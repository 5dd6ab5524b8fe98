let last: Promise<unknown> = Promise.resolve();

/** The printer has one connection: whatever uses it waits until the work before is done. */
export function inTurn<Answer>(work: () => Promise<Answer>): Promise<Answer> {
  const answer = last.then(work);
  last = answer.catch(() => undefined);
  return answer;
}
