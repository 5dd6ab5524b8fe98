import { answerWithin } from '../answerWithin';
import { type GeoPoint, toGcj02 } from './map/gcj02';

export type { GeoPoint } from './map/gcj02';

/** Where the device stands, as the maps count (GCJ-02). The address parts are there when the device knows them. */
export interface Fix extends GeoPoint {
  province?: string;
  city?: string;
  district?: string;
  address?: string;
}

const longestWait = 15_000;
/** So long after the last question the device is still watched. */
const linger = 5_000;

const fixOf = ({ coords }: GeolocationPosition): Fix => toGcj02(coords);

interface Listener {
  report: (fix: Fix) => void;
  fail?: (failure?: GeolocationPositionError) => void;
}

/**
 * One watch serves everybody: while it runs, browsers tell of a device that stands still only once, and a second
 * question would wait in vain.
 */
const listeners = new Set<Listener>();
let watch: number | undefined;
let latest: Fix | undefined;
let rest: ReturnType<typeof setTimeout> | undefined;

function start(): void {
  clearTimeout(rest);
  watch ??= navigator.geolocation.watchPosition(
    (position) => {
      latest = fixOf(position);
      for (const { report } of [...listeners]) report(latest);
    },
    (failure) => {
      for (const { fail } of [...listeners]) fail?.(failure);
    },
    { enableHighAccuracy: true, timeout: longestWait, maximumAge: 0 },
  );
}

function stop(): void {
  if (watch !== undefined) navigator.geolocation.clearWatch(watch);
  watch = undefined;
  latest = undefined;
}

function listen(listener: Listener): () => void {
  if (!navigator.geolocation) {
    listener.fail?.();
    return () => {};
  }
  listeners.add(listener);
  start();
  const known = latest;
  if (known) queueMicrotask(() => listeners.has(listener) && listener.report(known));
  return () => {
    listeners.delete(listener);
    clearTimeout(rest);
    if (listeners.size === 0) rest = setTimeout(stop, latest ? linger : 0);
  };
}

interface Answer {
  fix?: Fix;
  failure?: GeolocationPositionError;
}

/** The first fix, or why there is none. */
function ask(): { answer: Promise<Answer>; leave: () => void } {
  let leave = () => {};
  const answer = new Promise<Answer>((resolve) => {
    leave = listen({ report: (fix) => resolve({ fix }), fail: (failure) => resolve({ failure }) });
  });
  return { answer, leave };
}

/** One fix, or null when there is none. */
export async function getFix(): Promise<Fix | null> {
  const { answer, leave } = ask();
  const { fix = null } = await answerWithin(longestWait, answer, {});
  leave();
  return fix;
}

/** Lets the browser ask the user, however long he thinks about it. */
export async function mayLocate(): Promise<boolean> {
  const { answer, leave } = ask();
  const { failure } = await answer;
  leave();
  return !failure || failure.code !== failure.PERMISSION_DENIED;
}

/** Reports every fix until the returned function is called. */
export function watchFixes(report: (fix: Fix) => void): () => void {
  return listen({ report });
}
