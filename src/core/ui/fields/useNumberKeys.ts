import { useEffect, useRef } from 'react';
import { isUnderWay, type KeyRun, takeKey } from '../../useTypedState';

/** Nobody enters an amount or a quantity as large; barcodes are larger. */
const tooLarge = 1_000_000_000;

/** A trigger is pulled later after the last key than a scanner's digits follow one another. */
const triggerMs = 100;
/** No hand types as many keys without a short pause; the shortest barcode has one more. */
const scannedKeys = 7;

/** Thirteen digits whose last one follows from the others. */
const isGoodsCode = (digits: string) =>
  digits.length === 13 &&
  [...digits].reduce((sum, digit, place) => sum + Number(digit) * (place % 2 ? 3 : 1), 0) % 10 === 0;

interface NumberRun extends KeyRun {
  /** What the field held. */
  before: string;
  /** All that was typed, also what the field did not take. */
  keys: string;
  /** What was entered last: a busy phone hands over several keys before the field is drawn. */
  last: string;
  scanned: boolean;
  /** What came since the last short pause, and what the field held then: a count, when a barcode follows. */
  burst: { held: string; keys: string };
  /** When the last key was on screen: on a slow phone, the next digit of a scan waits until then. */
  drawn?: number;
}

const newRun = (shown: string): NumberRun => ({
  before: shown,
  last: shown,
  keys: '',
  scanned: false,
  burst: { held: shown, keys: '' },
  lastKey: 0,
  undo: new Set(),
});

/** Takes what is typed into a number field. Of a barcode nothing stays, neither there nor in what depends on the field. */
export function useNumberKeys(shown: string, onChange?: (text: string) => void) {
  const run = useRef<NumberRun>(undefined);
  useEffect(() => {
    if (run.current) run.current.drawn ??= Date.now();
  });
  const running = () => (run.current && isUnderWay(run.current) ? run.current : undefined);
  return {
    type: (entered: string): string => {
      const now = running() ?? newRun(shown);
      run.current = now;
      if (Date.now() - (now.drawn ?? now.lastKey) > triggerMs)
        now.burst = { held: now.burst.keys.length < scannedKeys ? shown : now.burst.held, keys: '' };
      now.drawn = undefined;
      now.lastKey = Date.now();
      // What the field held before this key. One that is full takes none, and sends the same text for the same digit again.
      const held = [now.last, shown].find(
        (text) =>
          text !== entered && (entered.startsWith(text) || (!now.scanned && text.startsWith(entered))),
      );
      const added = held === undefined ? '' : entered.slice(held.length);
      now.keys = added ? now.keys + added : entered;
      now.burst.keys += added;
      now.last = entered;
      const isCode = isGoodsCode(now.burst.keys);
      now.scanned ||= isCode || [entered, now.keys].some((digits) => Math.abs(Number(digits)) >= tooLarge);
      takeKey(now, () => onChange?.(now.scanned ? now.before : entered));
      if (!now.scanned) return entered;
      for (const undo of now.undo) undo();
      if (isCode && now.burst.held !== now.before) {
        now.before = now.burst.held;
        onChange?.(now.before);
      }
      return now.before;
    },
    /** Whether the return key is the end of a barcode. */
    endsScan: () => running()?.scanned ?? false,
  };
}
