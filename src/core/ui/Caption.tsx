import { StyleSheet } from 'react-native';
import { Txt } from './Txt';
import type { TextSize } from './theme';

interface Props {
  text: string;
  required?: boolean;
  size?: TextSize;
}

/** The words before a value, with a red star when the value is required. */
export function Caption({ text, required, size = 15 }: Props) {
  return (
    <Txt size={size} color="ink2" style={styles.caption}>
      {required ? (
        <Txt size={size} bold color="out">
          *
        </Txt>
      ) : null}
      {text}
    </Txt>
  );
}

const styles = StyleSheet.create({ caption: { flexShrink: 1 } });
