import { type ReactElement, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, TabHeaderView, useUntouchable } from '../ui';

interface Props {
  /** Title -> the list under it. */
  views: Readonly<Record<string, ReactElement>>;
  /** The one shown at first. */
  first?: number;
  /** The user turns to another list. */
  onTurn?: () => void;
}

/** Several lists in one screen. Each loads when it is first shown, and keeps its search and its place after that. */
export function RecordViews({ views, first = 0, onTurn }: Props) {
  const titles = Object.keys(views);
  const [shown, show] = useState(first);
  const [opened, setOpened] = useState<ReadonlySet<number>>(new Set([first]));
  const turn = (index: number) => {
    onTurn?.();
    show(index);
    setOpened((before) => new Set([...before, index]));
  };
  return (
    <View style={styles.screen}>
      <TabHeaderView data={titles} value={shown} onChange={turn} />
      <View style={styles.screen}>
        {titles.map(
          (title, index) =>
            opened.has(index) && (
              <KeptView key={title} covered={index !== shown}>
                {views[title]}
              </KeptView>
            ),
        )}
      </View>
    </View>
  );
}

/** Keeps its size while it is covered: a list that loses its own would draw all its rows. */
function KeptView({ covered, children }: { covered: boolean; children?: ReactElement }) {
  const view = useRef<View>(null);
  const held = useUntouchable(view, covered);
  return (
    <View
      ref={view}
      collapsable={false}
      {...held}
      aria-hidden={covered}
      style={[StyleSheet.absoluteFill, covered && styles.covered]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.ground },
  covered: { opacity: 0 },
});
