import { startTransition } from 'react';

/**
 * What a screen waited for is drawn piece by piece, so that taps are answered in between. An answer that replaces rows in
 * view goes in at once: a list that scrolls meanwhile would look for the new ones among the old.
 */
export function showAnswer(replaces: boolean, show: () => void): void {
  if (replaces) show();
  else startTransition(show);
}
