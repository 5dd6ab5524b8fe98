import { useWindowDimensions } from 'react-native';
import { largeFont, maxFontScale } from './theme';

/** How much larger than drawn texts are, as far as they follow the system; `large` once fewer things fit side by side. */
export function useFontScale(): { scale: number; large: boolean } {
  const { fontScale } = useWindowDimensions();
  return { scale: Math.min(fontScale, maxFontScale), large: fontScale >= largeFont };
}

/** On narrower phones a third of the width is too little for a date or an amount. */
const widthOfThree = 340;

/** Whether three things stand side by side; with large letters it is two. */
export function useRoomForThree(): boolean {
  const { width } = useWindowDimensions();
  const { large } = useFontScale();
  return !large && width >= widthOfThree;
}
