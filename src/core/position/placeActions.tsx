import { MapLocationPicker } from '../pickers/map/MapLocationPicker';
import { openSheet, Sheet, toast } from '../ui';
import { LinkToGd } from './LinkToGd';
import { readPosition } from './positionText';

export interface Place {
  /** Shown on the map, and the destination's name when there is no address. */
  name: string;
  address?: string | null;
  /** A position text. */
  location?: string | null;
}

/** Shows the place on a map, or says why it can't. */
export function showPlace({ name, location }: Place, missing: string): void {
  const point = readPosition(location);
  if (!point) {
    toast.fail(missing, 1000);
    return;
  }
  openSheet((close) => (
    <Sheet visible height={1} onClose={close}>
      <MapLocationPicker type={0} markers={[{ ...point, title: name }]} onClose={close} />
    </Sheet>
  ));
}

/** Hands the place to a map app, or says why it can't. */
export function routeToPlace({ name, address, location }: Place, missing: string): void {
  if (location) void LinkToGd(location, address || name);
  else toast.fail(missing, 1000);
}
