import type { GeoPoint } from '../../ports/map/gcj02';
import type { MapMarker } from '../../ports/map/mapTypes';
import { settings } from '../../settings';
import { MarkerMap } from './MarkerMap';
import { PointPicker } from './PointPicker';
import type { PickedPlace } from './pickedPlace';

interface Props {
  /** 1 picks a point, 0 shows markers. */
  type?: 0 | 1;
  /** Where picking starts; the device's position unless given. */
  target?: Partial<GeoPoint> | null;
  /** Bounds a keyword search: region names from the province down. */
  city?: readonly string[] | '';
  markers?: readonly MapMarker[];
  /** Of two markers or more. */
  zoom?: number;
  onOk?: (place: PickedPlace) => void;
  onClose?: () => void;
}

const noMarkers: readonly MapMarker[] = [];
const nothing = () => {};

/** The map; the whole content of a pop-up that its caller shows and hides. */
export function MapLocationPicker({
  type = 1,
  target,
  city,
  markers = noMarkers,
  zoom = 15,
  onOk = nothing,
  onClose = nothing,
}: Props) {
  if (type === 0) return <MarkerMap markers={markers} zoom={zoom} onClose={onClose} />;
  return (
    <PointPicker
      target={target}
      city={city && city.length > 0 ? city : [settings.defaultCity]}
      onOk={onOk}
      onClose={onClose}
    />
  );
}
