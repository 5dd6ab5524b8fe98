import type { Size } from './outline';

/** How a map lies behind its window: drawn `scale` times as large, its corner at x and y. */
interface MapView {
  x: number;
  y: number;
  scale: number;
}

export interface Finger {
  x: number;
  y: number;
}

export const wholeMap: MapView = { x: 0, y: 0, scale: 1 };
const closest = 16;

const within = (value: number, least: number, most: number) => Math.min(most, Math.max(least, value));

/** Enlarged around a point of the window, which stays where it is. */
export function zoomed(view: MapView, factor: number, { x, y }: Finger, { width, height }: Size): MapView {
  const scale = within(view.scale * factor, 1, closest);
  const grown = scale / view.scale;
  return {
    scale,
    // Half of the window always shows the map.
    x: within(x - (x - view.x) * grown, width / 2 - width * scale, width / 2),
    y: within(y - (y - view.y) * grown, height / 2 - height * scale, height / 2),
  };
}

const middleOf = (fingers: readonly Finger[]): Finger => ({
  x: fingers.reduce((sum, { x }) => sum + x, 0) / fingers.length,
  y: fingers.reduce((sum, { y }) => sum + y, 0) / fingers.length,
});

const spreadOf = ([one, other]: readonly Finger[]) =>
  one && other ? Math.hypot(one.x - other.x, one.y - other.y) : 0;

/** The view after one or two fingers moved: what lies beneath them follows. */
export function followed(
  view: MapView,
  before: readonly Finger[],
  now: readonly Finger[],
  size: Size,
): MapView {
  if (before.length === 0 || before.length !== now.length) return view;
  const from = middleOf(before);
  const to = middleOf(now);
  const factor = spreadOf(before) > 0 ? spreadOf(now) / spreadOf(before) : 1;
  return zoomed({ ...view, x: view.x + to.x - from.x, y: view.y + to.y - from.y }, factor, to, size);
}
