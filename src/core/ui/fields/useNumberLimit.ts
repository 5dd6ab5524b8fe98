import { useRef } from 'react';

/** Nobody enters an amount or a quantity as large; barcodes are larger. */
const tooLarge = 1_000_000_000;
/** A scanner types its digits closer together than any hand, but a slow phone may take them one after the other. */
const scannerMs = 600;

/** Gives a number field its old value back when a scanner types a barcode into it. */
export function useNumberLimit(value: string) {
  const before = useRef(value);
  const refusedAt = useRef(Number.NEGATIVE_INFINITY);
  return {
    begin: () => {
      before.current = value;
    },
    taken(entered: string): string {
      const now = Date.now();
      if (!(Math.abs(Number(entered)) >= tooLarge) && now - refusedAt.current > scannerMs) return entered;
      refusedAt.current = now;
      return before.current;
    },
  };
}
