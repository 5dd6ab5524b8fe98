import { useWindowDimensions } from 'react-native';
import { largeFont, maxFontScale } from './theme';

/** How much larger than drawn texts are, as far as they follow the system; `large` once fewer things fit side by side. */
export function useFontScale(): { scale: number; large: boolean } {
  const { fontScale } = useWindowDimensions();
  return { scale: Math.min(fontScale, maxFontScale), large: fontScale >= largeFont };
}
