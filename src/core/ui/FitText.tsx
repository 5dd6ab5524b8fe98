import { Text, type TextProps } from 'react-native';
import { smallestFit } from './theme';

/** One line that shrinks before it is cut. */
export function FitText(props: TextProps) {
  return <Text {...props} numberOfLines={1} adjustsFontSizeToFit minimumFontScale={smallestFit} />;
}
