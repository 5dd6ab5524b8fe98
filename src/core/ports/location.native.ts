import type { LocationObject } from 'expo-location';
import { Platform } from 'react-native';
import { answerWithin } from '../answerWithin';
import type { Fix } from './location';
import { mapSdk } from './map/gaodeMap';
import { toGcj02 } from './map/gcj02';

export type { Fix, GeoPoint } from './location';

const fixOf = ({ coords }: LocationObject): Fix => toGcj02(coords);

const longestWait = 20_000;

/**
 * Most Android phones in China lack Google's services, which the system's own location needs there; the map SDK finds
 * the position without them, and names the address. On iPhones its locator never answers a single question while a
 * watch is running, so they ask the system, and so does a phone without a map key.
 */
const mapLocator = async () => (Platform.OS === 'android' ? (await mapSdk())?.ExpoGaodeMapModule : undefined);

async function askFix(): Promise<Fix | null> {
  const locator = await mapLocator();
  if (locator) {
    const fix = await locator.getCurrentLocation();
    return fix.latitude ? fix : null;
  }
  const { Accuracy, getCurrentPositionAsync } = await import('expo-location');
  return fixOf(await getCurrentPositionAsync({ accuracy: Accuracy.High }));
}

/** Indoors the system may look for a position without end. */
export const getFix = (): Promise<Fix | null> =>
  answerWithin(
    longestWait,
    askFix().catch(() => null),
    null,
  );

/** All watches share the map SDK's one locator. */
let watches = 0;

async function startWatch(report: (fix: Fix) => void): Promise<() => void> {
  const locator = await mapLocator();
  if (locator) {
    const listener = locator.addLocationListener((fix) => {
      if (fix.latitude) report(fix);
    });
    watches += 1;
    locator.start();
    return () => {
      listener.remove();
      watches -= 1;
      if (watches === 0) locator.stop();
    };
  }
  const { Accuracy, watchPositionAsync } = await import('expo-location');
  const watch = await watchPositionAsync({ accuracy: Accuracy.High }, (position) => report(fixOf(position)));
  return () => watch.remove();
}

export function watchFixes(report: (fix: Fix) => void): () => void {
  let stopped = false;
  const started = startWatch((fix) => {
    if (!stopped) report(fix);
  }).catch(() => () => {});
  return () => {
    stopped = true;
    void started.then((stop) => stop());
  };
}
