import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { flexFrom } from './flexFrom';
import { space } from './theme';
import { useFontScale } from './useFontScale';

interface Props {
  /** How many letters the name has, and the points of what is drawn before it. */
  letters?: number;
  before?: number;
  /** The name as it is drawn; it takes the lines that it needs. */
  children: ReactNode;
  /** What stands at its right: mostly a number, or a button. */
  number?: ReactNode;
}

const letterWidth = 16;
/** Most names have no more before their street. */
const kept = 7;

/** A name gives way to no number: one that leaves it too little room stands below. */
export function NameFirst({ letters = kept, before = 0, children, number }: Props) {
  const { scale } = useFontScale();
  const width = (before + Math.min(letters, kept) * letterWidth) * scale;
  return (
    <View style={styles.row}>
      <View style={flexFrom(width)}>{children}</View>
      {number ? <View style={styles.number}>{number}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', columnGap: space.m },
  number: { maxWidth: '100%', marginLeft: 'auto' },
});
