import type { LocationObject } from 'expo-location';
import type { Fix } from './location';
import { mapSdk } from './map/gaodeMap';
import { toGcj02 } from './map/gcj02';

export type { Fix, GeoPoint } from './location';

const fixOf = ({ coords }: LocationObject): Fix => toGcj02(coords);

/**
 * The map SDK finds the position without Google's services, which most phones in China lack, and names the address.
 * Without a map key the system's own location serves.
 */
export async function getFix(): Promise<Fix | null> {
  try {
    const sdk = await mapSdk();
    if (sdk) {
      const fix = await sdk.ExpoGaodeMapModule.getCurrentLocation();
      return fix.latitude ? fix : null;
    }
    const { Accuracy, getCurrentPositionAsync } = await import('expo-location');
    return fixOf(await getCurrentPositionAsync({ accuracy: Accuracy.High }));
  } catch {
    return null;
  }
}

async function startWatch(report: (fix: Fix) => void): Promise<() => void> {
  const sdk = await mapSdk();
  if (sdk) {
    const { ExpoGaodeMapModule: locator } = sdk;
    const listener = locator.addLocationListener((fix) => {
      if (fix.latitude) report(fix);
    });
    locator.start();
    return () => {
      listener.remove();
      locator.stop();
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
