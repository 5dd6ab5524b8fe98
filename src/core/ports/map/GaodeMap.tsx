import { type CameraUpdate, MapView, type MapViewRef, Marker } from 'expo-gaode-map';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Txt } from '../../ui';
import { colors, radius } from '../../ui/theme';
import { labelWidth } from './labelWidth';
import type { MapViewProps } from './mapTypes';

const moveMs = 500;

/** The phones' map. */
export function GaodeMap({ camera, labels, onLabelPress, pin, onPinDrop, onRest, controls }: MapViewProps) {
  const map = useRef<MapViewRef>(null);
  const [start] = useState(camera);
  /** Until then, a rest of the camera is the end of a move that the program made. */
  const movingUntil = useRef(0);
  const lookAt = useCallback((position: CameraUpdate) => {
    movingUntil.current = Date.now() + moveMs * 2;
    void map.current?.moveCamera(position, moveMs);
  }, []);
  useEffect(() => {
    if (camera !== start) lookAt({ target: camera, zoom: camera.zoom });
  }, [camera, start, lookAt]);

  return (
    <MapView
      ref={map}
      style={StyleSheet.absoluteFill}
      initialCameraPosition={{ target: start, zoom: start.zoom }}
      minZoom={1}
      maxZoom={18}
      zoomControlsEnabled={controls}
      scaleControlsEnabled={controls}
      myLocationEnabled={controls}
      myLocationButtonEnabled={controls}
      distanceFilter={5}
      rotateGesturesEnabled={false}
      tiltGesturesEnabled={false}
      trafficEnabled={false}
      compassEnabled={false}
      onCameraIdle={({ nativeEvent }) => {
        const { target } = nativeEvent.cameraPosition;
        if (target && Date.now() > movingUntil.current) onRest?.(target);
      }}
    >
      {labels?.map((label, index) => {
        const width = labelWidth(label, labels);
        return (
          <Marker
            key={`${label.latitude},${label.longitude},${index}`}
            position={label}
            cacheKey={`label:${label.title}:${width}`}
            onMarkerPress={() => onLabelPress?.(index)}
          >
            <View style={[styles.label, { width }]}>
              <Txt size={12} color="white" lines={1} align="center">
                {label.title}
              </Txt>
            </View>
          </Marker>
        );
      })}
      {pin && (
        <Marker
          position={pin}
          title={pin.title}
          draggable={onPinDrop !== undefined}
          onMarkerDragEnd={({ nativeEvent }) => {
            // The next zoom would else take the pin away from there.
            lookAt({ target: nativeEvent });
            onPinDrop?.(nativeEvent);
          }}
        />
      )}
    </MapView>
  );
}

const styles = StyleSheet.create({
  label: { backgroundColor: colors.out, borderRadius: radius.chip, paddingHorizontal: 6, paddingVertical: 2 },
});
