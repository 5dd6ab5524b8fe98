type Point = readonly [x: number, y: number];
type Polygon = readonly (readonly Point[])[];

/** A GeoJSON feature collection, as far as a map needs it. */
export interface Outline {
  features?:
    | {
        properties?: { name?: string; centroid?: Point | null } | null;
        geometry?: { type: string; coordinates: unknown } | null;
      }[]
    | null;
}

export interface Region {
  name: string;
  /** An SVG path. */
  path: string;
  /** Where its label stands. */
  place: Point;
}

export interface Size {
  width: number;
  height: number;
}

const edge = 8;

function polygonsOf(geometry: { type: string; coordinates: unknown } | null | undefined): readonly Polygon[] {
  if (geometry?.type === 'Polygon') return [geometry.coordinates as Polygon];
  return geometry?.type === 'MultiPolygon' ? (geometry.coordinates as Polygon[]) : [];
}

function boundsOf(points: readonly Point[]) {
  let [left, bottom, right, top] = [Infinity, Infinity, -Infinity, -Infinity];
  for (const [x, y] of points) {
    left = Math.min(left, x);
    right = Math.max(right, x);
    bottom = Math.min(bottom, y);
    top = Math.max(top, y);
  }
  return { left, right, bottom, top, middle: [(left + right) / 2, (bottom + top) / 2] as const };
}

/** Draws an outline as large as it fits into a window. */
export function regionsOf({ features }: Outline, { width, height }: Size): Region[] {
  const found = (features ?? []).map(({ properties, geometry }) => {
    const polygons = polygonsOf(geometry);
    return { properties, polygons, points: polygons.flat(2) };
  });
  const drawn = found.filter(({ points }) => points.length > 0);
  const { left, right, bottom, top, middle } = boundsOf(drawn.flatMap(({ points }) => points));
  // A degree of longitude is shorter than one of latitude, the more so the farther north.
  const narrowed = Math.cos((middle[1] * Math.PI) / 180);
  const scale = Math.min(
    (width - 2 * edge) / ((right - left) * narrowed),
    (height - 2 * edge) / (top - bottom),
  );
  const onMap = ([x, y]: Point): Point => [
    width / 2 + (x - middle[0]) * narrowed * scale,
    height / 2 - (y - middle[1]) * scale,
  ];
  const line = (ring: readonly Point[]) =>
    `M${ring.map((point) => onMap(point).map((at) => at.toFixed(1))).join('L')}Z`;
  return drawn.map(({ properties, polygons, points }) => ({
    name: properties?.name ?? '',
    path: polygons.flat().map(line).join(''),
    place: onMap(properties?.centroid ?? boundsOf(points).middle),
  }));
}

interface Label {
  text: string;
  place: Point;
}

/** In letters: digits take half of one. */
const lengthOf = (text: string) => [...text].reduce((sum, sign) => sum + (sign > '\u2E7F' ? 1 : 0.55), 0);

/** The labels that have room beside those before them. */
export function readableLabels<Given extends Label>(labels: readonly Given[], letter: number): Given[] {
  const kept: Given[] = [];
  for (const label of labels) {
    const clear = kept.every(
      ({ text, place: [x, y] }) =>
        Math.abs(x - label.place[0]) > ((lengthOf(text) + lengthOf(label.text)) * letter) / 2 ||
        Math.abs(y - label.place[1]) > letter * 1.2,
    );
    if (clear) kept.push(label);
  }
  return kept;
}
