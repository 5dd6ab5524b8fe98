import { Text, type TextProps } from 'react-native';
import { smallestFit } from './theme';
import { useFontScale } from './useFontScale';

/** One line that shrinks before it is cut: to 80 % of its usual size, however large the system's letters are. */
export function FitText(props: TextProps) {
  const { scale } = useFontScale();
  return <Text {...props} numberOfLines={1} adjustsFontSizeToFit minimumFontScale={smallestFit / scale} />;
}
