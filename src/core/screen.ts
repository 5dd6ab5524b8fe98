import { Dimensions } from 'react-native';

const { width, height } = Dimensions.get('window');
const scale = Math.min(height / 667, width / 375);

/** A length of the 375 by 667 design on this screen. */
export function scaleSize(size: number): number {
  return Math.round(size * scale + 0.5);
}
