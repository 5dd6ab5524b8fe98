import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/core/ui';
import { type SalesTab, salesTabs } from '../goodsLists/salesTabs';
import type { ColumnKind } from '../rules/selection/categoryColumn';
import { SideColumn, SideEntry } from './SideColumn';
import type { CategoryColumnState } from './useCategoryColumn';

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
  const isCurrent = (entry: typeof state.listed) => state.marked && state.listed === entry;
  const entry = (key: typeof state.listed, title: string, onPress: () => void): ReactNode => (
    <SideEntry key={key} title={title} current={isCurrent(key)} onPress={onPress} />
  );
  const tabs = tabsOf[kind] && (
    <View style={styles.tabs}>
      {tabsOf[kind].map((tab) => entry(tab, salesTabs[tab].title, () => column.tab(tab)))}
    </View>
  );
  return (
    <SideColumn>
      {kind === 'tree' ? tabs : null}
      {entry('all', state.inside ? '返回' : '全部', column.first)}
      {kind === 'tabbed' ? tabs : null}
      {parent ? (
        <View style={styles.tabs}>
          {parent.pid ? <SideEntry title="上一级" current={false} onPress={column.up} /> : null}
          {entry(parent.id, parent.name, column.parentGoods)}
        </View>
      ) : null}
      {shown.map((category) => entry(category.id, category.name, () => column.category(category)))}
    </SideColumn>
  );
}

const styles = StyleSheet.create({
  tabs: { borderBottomWidth: 1, borderBottomColor: colors.line },
});
