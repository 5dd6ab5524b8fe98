/*
 * Draws merchants as labels on a map, once the location permission is granted and there is a point
 * to centre on. The permission is asked for on mounting; until it is granted the component renders
 * nothing.
 */
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RegionChoice } from '@/core/pickers';
import { askPermission, type GeoPoint, MapView } from '@/core/ports';
import { readPosition } from '@/core/position';
import type { FoundMerchant } from '../../rules/merchant';

interface Props {
  /** Of the user. */
  position?: GeoPoint;
  region: readonly RegionChoice[];
  merchants: readonly FoundMerchant[];
}

/** The merchants that have a position, around the user or else around the first of them. */
export function MerchantMap({ position, region, merchants }: Props) {
  const [granted, setGranted] = useState(false);
  useEffect(() => {
    // A failed request counts as a refusal, so the map stays hidden and no rejection is left
    // unhandled.
    void askPermission('location').then(setGranted, () => setGranted(false));
  }, []);
  const labels = useMemo(
    () =>
      merchants.flatMap(({ name, location }) => {
        // A merchant whose location gives no point is left out of the labels; the screen's list
        // still shows it.
        const point = readPosition(location);
        return point ? [{ ...point, title: name }] : [];
      }),
    [merchants],
  );
  const { latitude, longitude } = position ?? labels[0] ?? {};
  // Depends on the two numbers, not on the object they came from, so a new but equal position
  // keeps the same camera object.
  const camera = useMemo(
    () => (latitude === undefined || longitude === undefined ? undefined : { latitude, longitude, zoom: 15 }),
    [latitude, longitude],
  );
  if (!granted || !camera) return null;
  const here = position && { ...position, title: region.map(({ label }) => label).join('') };
  return (
    <View style={styles.map}>
      <MapView camera={camera} labels={labels} pin={here} controls />
    </View>
  );
}

const styles = StyleSheet.create({ map: { height: '50%' } });
