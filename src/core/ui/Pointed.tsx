import { createContext, type ReactNode, useContext, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Txt } from './Txt';
import { space } from './theme';
import type { BringIntoView } from './useFocusedInView';

/** How the parts of a page bring themselves into view. */
export const PageScroll = createContext<BringIntoView>(() => {});

export interface PointedProps {
  /** What a check found wrong here; a new object for each time that it did. */
  problem?: { text: string };
  children: ReactNode;
}

/** Rows of a form that are chosen, not typed: a failed check brings them into view, with its words beneath. */
export function Pointed({ problem, children }: PointedProps) {
  const rows = useRef<View>(null);
  const bringIntoView = useContext(PageScroll);
  useEffect(() => {
    if (problem && rows.current) bringIntoView(rows.current);
  }, [problem, bringIntoView]);
  return (
    <View ref={rows} collapsable={false}>
      {children}
      {problem && (
        <Txt size={12} color="out" role="alert" align="right" style={styles.words}>
          {problem.text}
        </Txt>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ words: { paddingHorizontal: space.l, paddingBottom: space.m } });
