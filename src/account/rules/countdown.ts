export const codePause = 60;

/**
 * Seconds until the next code may be asked for, counted to an end time: a phone that slept has not stopped the clock.
 * An end further away than the whole pause means that the clock was set back.
 */
export function secondsLeft(endsAt: number, now: number): number {
  const left = Math.ceil((endsAt - now) / 1000);
  return left > codePause ? 0 : Math.max(0, left);
}
