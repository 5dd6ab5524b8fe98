import { useRef } from 'react';

/** Nobody enters an amount or a quantity as large; barcodes are larger. */
const tooLarge = 1_000_000_000;
/** A scanner types its digits closer together than any hand, but a slow phone may take them one after the other. */
const scannerMs = 600;

/** Gives a number field back what it held when a scanner types a barcode into it. */
export function useNumberLimit(value: string): (entered: string) => string {
  /** What was entered without a pause. */
  const run = useRef({ at: Number.NEGATIVE_INFINITY, before: value, refused: false });
  return (entered) => {
    const now = Date.now();
    if (now - run.current.at > scannerMs) run.current = { at: now, before: value, refused: false };
    run.current.at = now;
    if (Math.abs(Number(entered)) >= tooLarge) run.current.refused = true;
    return run.current.refused ? run.current.before : entered;
  };
}
