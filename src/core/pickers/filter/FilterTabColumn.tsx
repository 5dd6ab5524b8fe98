/*
 * Lists the tabs in a scrolling column, with the number of choices on each and a mark on the one
 * in view. A tap only reports the title; the highlight moves when the caller sends tabs with
 * another `choosed`.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Badge, colors, Txt } from '../../ui';
import { type CompleteTab, countOf } from './filterTabs';

interface Props {
  tabs: readonly CompleteTab[];
  /**
   * The title identifies the tab, here as the key and in `filterChange` for the match, so titles
   * must differ within a list.
   */
  onView: (title: string) => void;
}

export function FilterTabColumn({ tabs, onView }: Props) {
  return (
    <ScrollView style={styles.column} role="tablist" keyboardShouldPersistTaps="handled">
      {tabs.map((tab) => {
        // Cleared dates are left out: ['', '2024-03-05'] counts as 1. The spoken label carries the
        // number too, when it is above 0.
        const count = countOf(tab);
        return (
          <Pressable
            key={tab.title}
            role="tab"
            aria-selected={tab.choosed}
            aria-label={count > 0 ? `${tab.title} ${count}` : tab.title}
            onPress={() => onView(tab.title)}
            style={[styles.tab, tab.choosed && styles.viewed]}
          >
            {tab.choosed && <View style={styles.mark} />}
            <Badge count={count} kind="choice" />
            <Txt bold={tab.choosed} color={tab.choosed ? 'accent' : 'ink2'} lines={2} style={styles.title}>
              {tab.title}
            </Txt>
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

/**
 * `mark` is positioned absolutely, so the text does not shift when a tab comes into view.
 */
const styles = StyleSheet.create({
  column: { width: 112, flexGrow: 0, backgroundColor: colors.ground },
  tab: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingLeft: 14,
    paddingRight: 6,
    paddingVertical: 4,
  },
  viewed: { backgroundColor: colors.group },
  mark: { position: 'absolute', left: 0, top: 0, bottom: 0, width: 3, backgroundColor: colors.accent },
  title: { flexShrink: 1 },
});
