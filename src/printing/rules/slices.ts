const sliceBytes = 512;
const intervalMs = 600;
/** Intervals after the last slice in which the printer empties its buffer. */
const restIntervals = 5;

export interface Slice {
  bytes: Uint8Array<ArrayBuffer>;
  /** Milliseconds before the next slice, or before the connection closes. */
  pause: number;
}

/** Cheap printers lose what comes faster than they print. A connection just opened stays open one interval longer. */
export function slices(buffer: Uint8Array<ArrayBuffer>, connected: boolean): Slice[] {
  const count = Math.ceil(buffer.length / sliceBytes);
  return Array.from({ length: count }, (_, index) => ({
    bytes: buffer.slice(index * sliceBytes, (index + 1) * sliceBytes),
    pause: intervalMs * (index < count - 1 ? 1 : restIntervals + (connected ? 0 : 1)),
  }));
}
