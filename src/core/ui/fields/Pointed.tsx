import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWrongInView } from '../pageScroll';
import { Txt } from '../Txt';
import { space } from '../theme';

interface Props {
  /** What a check found wrong here; a new object for each time that it did. */
  problem?: { text: string; mark?: string };
  children?: ReactNode;
}

/** Rows of a form that are chosen, not typed, with the words of a failed check beneath them. */
export function Pointed({ problem, children }: Props) {
  const rows = useWrongInView(problem);
  return (
    <View ref={rows} collapsable={false}>
      {children}
      {problem && (
        <Txt size={12} color="out" role="alert" align="right" style={styles.words}>
          {problem.mark ?? problem.text}
        </Txt>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ words: { paddingHorizontal: space.l, paddingBottom: space.m } });
