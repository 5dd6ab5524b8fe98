import { useRef } from 'react';
import { isUnderWay, type KeyRun, takeKey } from '../../useTypedState';

/** Nobody enters an amount or a quantity as large; barcodes are larger. */
const tooLarge = 1_000_000_000;

interface NumberRun extends KeyRun {
  /** What the field held. */
  before: string;
  /** All that was typed, also what the field did not take. */
  keys: string;
  /** What was entered last: a busy phone hands over several keys before the field is drawn. */
  last: string;
  scanned: boolean;
}

const newRun = (shown: string): NumberRun => ({
  before: shown,
  last: shown,
  keys: '',
  scanned: false,
  lastKey: 0,
  undo: new Set(),
});

/** Takes what is typed into a number field. Of a barcode nothing stays, neither there nor in what depends on the field. */
export function useNumberKeys(shown: string, onChange?: (text: string) => void) {
  const run = useRef<NumberRun>(undefined);
  const running = () => (run.current && isUnderWay(run.current) ? run.current : undefined);
  return {
    type: (entered: string): string => {
      const now = running() ?? newRun(shown);
      run.current = now;
      now.lastKey = Date.now();
      // What the field held before this key. One that is full takes none, and sends the same text for the same digit again.
      const held = [now.last, shown].find(
        (text) => text !== entered && (entered.startsWith(text) || text.startsWith(entered)),
      );
      const added = held === undefined ? '' : entered.slice(held.length);
      now.keys = added ? now.keys + added : entered;
      now.last = entered;
      now.scanned ||= [entered, now.keys].some((digits) => Math.abs(Number(digits)) >= tooLarge);
      const text = now.scanned ? now.before : entered;
      takeKey(now, () => onChange?.(text));
      if (now.scanned) for (const undo of now.undo) undo();
      return text;
    },
    /** Whether the return key is the end of a barcode. */
    endsScan: () => running()?.scanned ?? false,
  };
}
