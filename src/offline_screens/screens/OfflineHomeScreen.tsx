import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { dispatch, getLoginState, setOfflineSkip, useLogin } from '@/core/login';
import { openRoute, type RouteName, resetTo } from '@/core/nav';
import { BottomBar, Button, colors, confirm, Group, IconGrid, Page, space, Txt } from '@/core/ui';
import { MenuTile } from '@/core/ui/menuIcons';

type Entry = readonly [label: string, icon: string, route: RouteName];

const groups: Readonly<Record<string, readonly Entry[]>> = {
  销售: [
    ['新增销售单', 'xs1', '离线新增销售单'],
    ['销售单据列表', 'xs2', '离线销售单据'],
    ['新增销售退货', 'xs12', '离线新增销售退货单'],
    ['销售退货单列表', 'cg2', '离线销售退货单'],
    ['离线客户拜访', 'xs10', '离线客户拜访'],
    ['离线拜访记录', 'xs5', '离线拜访记录'],
  ],
  采购: [
    ['新增采购单', 'cg1', '离线新增采购单'],
    ['采购单据列表', 'xs2', '离线采购单据'],
    ['新增采购退货', 'xs12', '离线新增采购退货单'],
    ['采购退货单列表', 'zj3', '离线采购退货单'],
  ],
};

function setWorking(isLx: 0 | 1): void {
  const { offlineSkip } = getLoginState();
  if (offlineSkip.isLx !== isLx) dispatch(setOfflineSkip({ ...offlineSkip, isLx }));
}

async function leave(): Promise<void> {
  if (!(await confirm({ title: '提示', text: '是否确定退出离线模式？' }))) return;
  setWorking(0);
  resetTo('我的');
}

/** The menu of the work without a network. */
export default function OfflineHomeScreen() {
  const user = useLogin(({ offlineLogin }) => offlineLogin);
  const connected = useLogin(({ offlineStatus }) => offlineStatus === 1);
  useEffect(() => {
    setWorking(1);
    // Also for who steps back: nobody would sign him in when the network is there again.
    return () => setWorking(0);
  }, []);

  return (
    <Page
      banner={
        <View style={styles.band}>
          <Txt size={14} color="white" lines={1} style={styles.company}>
            {user.companyName || '欢迎使用Brisvane'}
          </Txt>
          <Txt size={14} color="white" lines={1}>
            {user.realname}
          </Txt>
        </View>
      }
      footer={
        <BottomBar>
          <Button title="退出离线模式" disabled={!connected} onPress={leave} />
        </BottomBar>
      }
    >
      {Object.entries(groups).map(([title, entries]) => (
        <Group key={title} title={title}>
          <IconGrid
            items={entries.map(([label, icon, route]) => ({
              key: route,
              label,
              icon: <MenuTile code={icon} />,
              onPress: () => openRoute(route),
            }))}
          />
        </Group>
      ))}
    </Page>
  );
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.l,
    minHeight: 40,
    paddingHorizontal: space.xl,
    backgroundColor: colors.accentPressed,
  },
  company: { flex: 1 },
});
