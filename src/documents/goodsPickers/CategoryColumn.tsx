import { memo, type ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { colors, Txt, useFontScale } from '@/core/ui';
import { type SalesTab, salesTabs } from '../goodsLists/salesTabs';
import type { ColumnKind } from '../rules/selection/categoryColumn';
import type { CategoryColumnState } from './useCategoryColumn';

interface EntryProps {
  title: string;
  current: boolean;
  onPress: () => void;
}

const Entry = memo(function Entry({ title, current, onPress }: EntryProps) {
  return (
    <Pressable
      role="tab"
      aria-selected={current}
      onPress={onPress}
      style={[styles.entry, current && styles.current]}
    >
      <Txt size={14} bold={current} color={current ? 'accent' : 'ink2'} align="center" lines={2}>
        {title}
      </Txt>
    </Pressable>
  );
});

/** Percent of the width: four characters. */
const share = 18;

const tabsOf: Partial<Record<ColumnKind, readonly SalesTab[]>> = {
  tabbed: ['new', 'promotion', 'preference'],
  tree: ['new', 'recommended', 'promotion', 'preference'],
};

/** The sales tabs, the way back and the categories beside a goods list. */
export function CategoryColumn({
  column,
  kind = 'plain',
}: {
  column: CategoryColumnState;
  kind?: ColumnKind;
}) {
  const { state, shown, parent } = column;
  const { scale } = useFontScale();
  const isCurrent = (entry: typeof state.listed) => state.marked && state.listed === entry;
  const entry = (key: typeof state.listed, title: string, onPress: () => void): ReactNode => (
    <Entry key={key} title={title} current={isCurrent(key)} onPress={onPress} />
  );
  const tabs = tabsOf[kind] && (
    <View style={styles.tabs}>
      {tabsOf[kind].map((tab) => entry(tab, salesTabs[tab].title, () => column.tab(tab)))}
    </View>
  );
  return (
    <ScrollView
      style={[styles.column, { width: `${share * scale}%` }]}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
    >
      {kind === 'tree' ? tabs : null}
      {entry('all', state.inside ? '返回' : '全部', column.first)}
      {kind === 'tabbed' ? tabs : null}
      {parent ? (
        <View style={styles.tabs}>
          {parent.pid ? <Entry title="上一级" current={false} onPress={column.up} /> : null}
          {entry(parent.id, parent.name, column.parentGoods)}
        </View>
      ) : null}
      {shown.map((category) => entry(category.id, category.name, () => column.category(category)))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  column: { flexGrow: 0, flexShrink: 0, backgroundColor: colors.ground },
  tabs: { borderBottomWidth: 1, borderBottomColor: colors.line },
  entry: {
    minHeight: 46,
    paddingHorizontal: 1,
    justifyContent: 'center',
    borderLeftWidth: 3,
    borderLeftColor: 'transparent',
  },
  current: { backgroundColor: colors.group, borderLeftColor: colors.accent },
});
