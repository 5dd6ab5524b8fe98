import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import { useEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnyAction, useLogin } from '@/core/login';
import { useHeader, useLeave, useRouteParams } from '@/core/nav';
import { notLoaded } from '@/core/problem';
import { colors, Group, IconButton, IconGrid, Page, space, Txt, toast } from '@/core/ui';
import { mayOpen } from '../../rules/mayOpen';
import { WelcomePicture } from '../frame/WelcomePicture';
import { type AreaEntry, areaTile, openArea } from '../menu/areaEntry';
import { useGrants } from '../menu/useGrants';
import { guideCards } from './guideCards';
import { useGuideExit } from './useGuideExit';

/** A tour of the main areas with ways into them, as far as the user may go. */
export default function NewUserGuideScreen() {
  const { first = false } = useRouteParams<'新手指南'>();
  const record = useLogin(({ login }) => login);
  const { granted, answered, load } = useGrants(true);
  const { leave, ask } = useGuideExit();
  useEffect(() => {
    void load();
  }, [load]);
  // The first call may have led to a sign-in over the guide.
  useAnyAction(({ type }) => {
    if (type === 'login' && !answered) void load();
  });

  useHeader({
    left: useMemo(() => <IconButton icon={ArrowLeft} label="返回" onPress={leave} />, [leave]),
  });
  // Right after the first sign-in a slip of the finger must not end the tour.
  useLeave({
    hold: () => {
      if (!first) return null;
      ask();
      return 'silent';
    },
  });

  const open = (entry: AreaEntry) => {
    if (mayOpen(entry, record, granted, { needGrants: true })) openArea(entry);
    else if (answered) toast.fail('当前账号没有权限进入页面，请联系公司管理员赋权！');
    else toast.fail(notLoaded);
  };

  return (
    <Page>
      <View style={styles.banner}>
        <WelcomePicture title="欢迎使用Brisvane" text="从这五个方面开始" />
      </View>
      {guideCards.map(({ title, icon: Icon, text, tiles, columns }) => (
        <Group key={title} title={title} icon={<Icon size={20} color={colors.accent} />}>
          <Txt size={14} color="ink2" style={styles.text}>
            {text}
          </Txt>
          <IconGrid
            columns={columns}
            items={tiles.map((entry) => ({ ...areaTile(entry), onPress: () => open(entry) }))}
          />
        </Group>
      ))}
    </Page>
  );
}

const styles = StyleSheet.create({
  banner: { height: 136, marginTop: -space.m, marginHorizontal: -space.m },
  text: { paddingHorizontal: space.l, paddingBottom: space.m },
});
