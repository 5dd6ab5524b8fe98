import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { MapView } from '../../ports/map/MapView';
import type { MapMarker } from '../../ports/map/mapTypes';
import { BottomBar, Button } from '../../ui';

const capital = { latitude: 39.91095, longitude: 116.37296 };
const closeZoom = 18;

interface Props {
  markers: readonly MapMarker[];
  zoom: number;
  onClose: () => void;
}

/** A map that only shows labelled points. */
export function MarkerMap({ markers, zoom, onClose }: Props) {
  const { latitude, longitude } = markers[0] ?? capital;
  const height = markers.length > 1 ? zoom : closeZoom;
  const camera = useMemo(() => ({ latitude, longitude, zoom: height }), [latitude, longitude, height]);
  return (
    <View style={styles.screen}>
      <View style={styles.map}>
        <MapView camera={camera} labels={markers} />
      </View>
      <BottomBar>
        <Button kind="quiet" title="返回" onPress={onClose} />
      </BottomBar>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 }, map: { flex: 1 } });
