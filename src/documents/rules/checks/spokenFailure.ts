export interface CheckStep {
  /** Returns what is wrong, or nothing. */
  check: () => string | undefined;
  /** A failure that ends the checks and speaks; the others wait, and the last of them speaks at the end. */
  ends?: boolean;
}

/** Waits for the other checks with its words when the value is not there. */
export function missing(value: unknown, words: string): CheckStep {
  return { check: () => (value ? undefined : words) };
}

/** Runs a document's checks in their order and returns the one message that the user gets. */
export function spokenFailure(steps: readonly CheckStep[]): string | undefined {
  let waiting: string | undefined;
  for (const { check, ends } of steps) {
    const words = check();
    if (words && ends) return words;
    waiting = words || waiting;
  }
  return waiting;
}
