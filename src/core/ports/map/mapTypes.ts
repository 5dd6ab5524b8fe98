import type { GeoPoint } from './gcj02';

export interface MapMarker extends GeoPoint {
  title: string;
}

export interface MapCamera extends GeoPoint {
  /** 1 to 18. */
  zoom: number;
}

export interface MapViewProps {
  /** Where the map looks. A new value moves it there, within half a second. */
  camera: MapCamera;
  /** Small red labels, each with its title. */
  labels?: readonly MapMarker[];
  onLabelPress?: (index: number) => void;
  /** One pin; with `onPinDrop` the user can drag it. */
  pin?: MapMarker;
  onPinDrop?: (point: GeoPoint) => void;
  /** The user has moved the map, and it has come to rest. */
  onRest?: (center: GeoPoint) => void;
  /** Zoom buttons, scale and my position. */
  controls?: boolean;
}
