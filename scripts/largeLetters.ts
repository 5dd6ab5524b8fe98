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

for (const kind of [Text, TextInput] as unknown as Drawn[]) {
  const { render } = kind;
  kind.render = ({ style, ...props }, ref) => {
    const { fontSize, lineHeight } = StyleSheet.flatten(style) ?? {};
    const larger = {
      ...(fontSize && { fontSize: fontSize * scale }),
      ...(lineHeight && { lineHeight: lineHeight * scale }),
    };
    return render({ ...props, style: [style, larger] }, ref);
  };
}

require('../index');
