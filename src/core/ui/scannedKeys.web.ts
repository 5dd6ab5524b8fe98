/** Closer together than any hand types. */
const pauseMs = 100;
const shortestCode = 6;

/**
 * A barcode ends with the return key. Where no field takes it, that would press what was tapped last, and goods that were
 * just chosen would be gone again.
 */
export function keepScansFromButtons(): void {
  let keys = 0;
  let lastKey = 0;
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.repeat) return;
    const follows = event.timeStamp - lastKey < pauseMs;
    lastKey = event.timeStamp;
    if (event.key !== 'Enter') {
      keys = follows ? keys + 1 : 1;
      return;
    }
    const scanned = follows && keys >= shortestCode;
    keys = 0;
    if (!scanned || (event.target as Element).matches('input, textarea')) return;
    event.preventDefault();
    event.stopPropagation();
  };
  document.addEventListener('keydown', onKeyDown, true);
}
