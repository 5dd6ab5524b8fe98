export interface AntiRepeat {
  /** Sent with the next requests. */
  antiRepeat: string;
  /** Most recently sent. */
  lastAntiRepeat: string;
}

type AntiRepeatEvent = { sent: true } | { received: string | null | undefined };

/**
 * The service hands out a value that every later request sends back until a reply brings another. A late reply may
 * still carry a value that is held or was sent already; such a value changes nothing.
 */
export function antiRepeat(pair: AntiRepeat, event: AntiRepeatEvent): AntiRepeat {
  if ('sent' in event) return pair.antiRepeat ? { ...pair, lastAntiRepeat: pair.antiRepeat } : pair;
  const value = event.received;
  const isNew = value && value !== pair.antiRepeat && value !== pair.lastAntiRepeat;
  return isNew ? { ...pair, antiRepeat: value } : pair;
}

let held: AntiRepeat = { antiRepeat: '', lastAntiRepeat: '' };

export function getAntiRepeat(): AntiRepeat {
  return { ...held };
}

export function saveAntiRepeat(values: Partial<AntiRepeat>): void {
  held = {
    antiRepeat: values.antiRepeat ?? held.antiRepeat,
    lastAntiRepeat: values.lastAntiRepeat ?? held.lastAntiRepeat,
  };
}

/** The value to put into the request that leaves now. */
export function takeAntiRepeat(): string {
  held = antiRepeat(held, { sent: true });
  return held.antiRepeat;
}

export function captureAntiRepeat(headers: Headers): void {
  held = antiRepeat(held, { received: headers.get('antiRepeat') });
}
