import { Dimensions, type StyleProp, StyleSheet, Text, TextInput, type TextStyle } from 'react-native';

/**
 * The client as a phone shows it whose user has set letters of 130 %: browsers have no such setting. For
 * `scripts/try.ts --entry scripts/largeLetters.ts`.
 */
const scale = 1.3;

const sizeNow = Dimensions.get;
Dimensions.get = (of) => ({ ...sizeNow.call(Dimensions, of), fontScale: scale });

interface Drawn {
  render: (props: { style?: StyleProp<TextStyle> }, ref: unknown) => unknown;
}

const larger = new Map<string, TextStyle>();

/** One style for each size, as the client's own are: what stands in an element itself would outlast a text's fit. */
function largerText({ fontSize, lineHeight }: TextStyle): TextStyle {
  const key = `${fontSize}/${lineHeight}`;
  const known = larger.get(key);
  if (known) return known;
  const { text } = StyleSheet.create({
    text: {
      ...(fontSize && { fontSize: fontSize * scale }),
      ...(lineHeight && { lineHeight: lineHeight * scale }),
    },
  });
  larger.set(key, text);
  return text;
}

for (const kind of [Text, TextInput] as unknown as Drawn[]) {
  const { render } = kind;
  kind.render = ({ style, ...props }, ref) =>
    render({ ...props, style: [style, largerText(StyleSheet.flatten(style) ?? {})] }, ref);
}

require('../index');
