import { useLatest } from '../../useLatest';
import 'leaflet/dist/leaflet.css';
import {
  control,
  map as createMap,
  divIcon,
  GridLayer,
  type LatLngExpression,
  type LayerGroup,
  type Map as LeafletMapObject,
  layerGroup,
  marker,
} from 'leaflet';
import { useCallback, useEffect, useRef } from 'react';
import { colors, touch } from '../../ui/theme';
import type { GeoPoint } from './gcj02';
import { labelWidth } from './labelWidth';
import type { MapViewProps } from './mapTypes';
import { positionControl } from './positionControl';

const at = ({ latitude, longitude }: GeoPoint): LatLngExpression => [latitude, longitude];

/** Squares in place of streets: no tile service is built into the browser client. */
class Squares extends GridLayer {
  override createTile(): HTMLElement {
    const tile = document.createElement('div');
    tile.style.cssText = `outline:1px solid ${colors.line};background:${colors.field}`;
    return tile;
  }
}

function labelIcon(title: string, width: number) {
  const label = document.createElement('span');
  label.textContent = title;
  label.style.cssText = `display:block;width:${width}px;box-sizing:border-box;padding:2px 6px;border-radius:4px;background:${colors.out};color:${colors.white};font:12px/16px sans-serif;white-space:nowrap;overflow:hidden;text-overflow:ellipsis;text-align:center`;
  return divIcon({ html: label, className: '', iconSize: [width, 20], iconAnchor: [width / 2, 20] });
}

const pinIcon = divIcon({
  html: `<svg width="32" height="32" viewBox="0 0 24 24" fill="${colors.accent}" stroke="${colors.white}" stroke-width="1.5"><path d="M20 10c0 5-5.5 10.2-7.4 11.8a1 1 0 0 1-1.2 0C9.5 20.2 4 15 4 10a8 8 0 0 1 16 0Z"/><circle cx="12" cy="10" r="3" fill="${colors.white}"/></svg>`,
  className: '',
  iconSize: [32, 32],
  iconAnchor: [16, 31],
});

/** The browser's map. */
export default function LeafletMap(props: MapViewProps) {
  const { camera, labels, pin, onPinDrop, controls } = props;
  const box = useRef<HTMLDivElement>(null);
  const shown = useRef<{ map: LeafletMapObject; marks: LayerGroup } | null>(null);
  const latest = useLatest(props);
  /** While the program moves the map: its rest is then no wish of the user's. */
  const travels = useRef(false);
  const travel = useCallback((move: (map: LeafletMapObject) => void) => {
    if (!shown.current) return;
    travels.current = true;
    move(shown.current.map);
  }, []);

  useEffect(() => {
    if (!box.current) return;
    const start = latest.current.camera;
    const map = createMap(box.current, {
      zoomControl: false,
      attributionControl: false,
      minZoom: 1,
      maxZoom: 18,
    });
    map.setView(at(start), start.zoom);
    new Squares().addTo(map);
    control.attribution({ prefix: '浏览器版不含地图底图', position: 'bottomright' }).addTo(map);
    map.on('dragstart', () => {
      travels.current = false;
    });
    // After a drag it glides on.
    map.on('moveend', () => {
      const { lat, lng } = map.getCenter();
      if (!travels.current) latest.current.onRest?.({ latitude: lat, longitude: lng });
      travels.current = false;
    });
    shown.current = { map, marks: layerGroup().addTo(map) };
    const resizing = new ResizeObserver(() => {
      const before = travels.current;
      travels.current = true;
      map.invalidateSize();
      travels.current = before;
    });
    resizing.observe(box.current);
    return () => {
      resizing.disconnect();
      map.remove();
      shown.current = null;
    };
  }, []);

  useEffect(() => {
    const map = shown.current?.map;
    if (!map || !controls) return;
    const zoom = control.zoom({ position: 'topright', zoomInTitle: '放大', zoomOutTitle: '缩小' });
    const position = positionControl((point) => shown.current?.map.setView(at(point)));
    const parts = [zoom, position, control.scale({ imperial: false })];
    for (const part of parts) part.addTo(map);
    for (const button of zoom.getContainer()?.querySelectorAll('a') ?? [])
      button.style.cssText = `width:${touch}px;height:${touch}px;line-height:${touch}px`;
    return () => {
      for (const part of parts) part.remove();
    };
  }, [controls]);

  useEffect(() => {
    travel((map) => map.flyTo(at(camera), camera.zoom, { duration: 0.5 }));
  }, [camera, travel]);

  const draggable = onPinDrop !== undefined;
  useEffect(() => {
    const marks = shown.current?.marks;
    if (!marks) return;
    marks.clearLayers();
    labels?.forEach((label, index) => {
      marker(at(label), { icon: labelIcon(label.title, labelWidth(label, labels)), title: label.title })
        .on('click', () => latest.current.onLabelPress?.(index))
        .addTo(marks);
    });
    if (!pin) return;
    const mark = marker(at(pin), { icon: pinIcon, title: pin.title, draggable }).addTo(marks);
    mark.on('dragend', () => {
      const { lat, lng } = mark.getLatLng();
      // The next zoom would else take the pin away from there.
      travel((map) => map.panTo([lat, lng]));
      latest.current.onPinDrop?.({ latitude: lat, longitude: lng });
    });
  }, [labels, pin, draggable, travel]);

  return (
    <div
      ref={box}
      role="application"
      aria-label="地图"
      style={{ position: 'absolute', inset: 0, zIndex: 0 }}
    />
  );
}
