import type { MapMarker } from './mapTypes';

const widest = 100;
const perCharacter = 12;

/** Labels beside others end in an ellipsis; one alone is read whole. */
export function labelWidth({ title }: MapMarker, { length }: readonly MapMarker[]): number {
  const whole = title.length * perCharacter + 12;
  return length === 1 ? whole : Math.min(whole, widest);
}
