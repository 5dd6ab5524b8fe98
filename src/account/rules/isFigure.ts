/** Whether a typed text is a size or an amount; an empty one counts as 0. */
export function isFigure(typed: string): boolean {
  return Number(typed) >= 0;
}
