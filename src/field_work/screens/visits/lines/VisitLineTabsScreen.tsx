import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { openRoute, useRouteParams } from '@/core/nav';
import { useRefresh } from '@/core/refresh';
import { BottomBar, Button, TabHeaderView } from '@/core/ui';
import { NoLineCustomerList } from '../customers/NoLineCustomerList';
import { VisitLineList } from './VisitLineList';

const lines = 0;
const customers = 1;

/** `offered`: whether there are lines to choose from; unknown until they have loaded. */
const opening = { tab: lines, offered: undefined as boolean | undefined, settled: false };

/** The way into visits: the lines, and beside them the customers who belong to none. */
export default function VisitLineTabsScreen() {
  const { type } = useRouteParams<'拜访线路'>();
  const [{ tab, offered }, set] = useState(opening);
  const asked = type === 2 ? customers : lines;
  const report = (count: number) =>
    set((old) =>
      count > 0
        ? { tab: old.settled ? old.tab : asked, offered: true, settled: true }
        : { tab: customers, offered: false, settled: true },
    );
  // After a visit the screen is as if it had just been opened.
  useRefresh('选择拜访线路', () => set(opening));
  return (
    <View style={styles.screen}>
      {offered && (
        <TabHeaderView
          data={['拜访线路', '拜访客户']}
          value={tab}
          onChange={(next) => set((old) => ({ ...old, tab: next }))}
        />
      )}
      <View style={styles.screen}>
        {tab === customers && <NoLineCustomerList />}
        {(tab === lines || !offered) && (
          // Out of sight it goes on asking for lines whose answer was lost.
          <View style={tab === lines ? styles.screen : styles.hidden}>
            <VisitLineList onLoad={report} />
          </View>
        )}
      </View>
      {!offered && (
        <BottomBar>
          <Button kind={tab === lines ? 'quiet' : 'main'} title="返回" onPress={() => openRoute('应用')} />
        </BottomBar>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 }, hidden: { display: 'none' } });
