import { useRef } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { getLoginState, signInTried } from '@/core/login';
import { askToSignIn, openRoute, type RouteName, useShown } from '@/core/nav';
import { refresh } from '@/core/refresh';
import { Page, Refused, Txt, touch } from '@/core/ui';
import { MenuTile } from '@/core/ui/menuIcons';
import type { AppMenuEntry, MenuAction } from '../../../rules/menuCatalogue';
import { MenuGroup } from '../../menu/MenuGroup';
import { runMenuAction } from '../../menu/runMenuAction';
import { FiguresPanel } from './FiguresPanel';
import { useFavourites } from './useFavourites';

function edit(): void {
  // The editor waits for the automatic sign-in.
  if (getLoginState().logined || !signInTried()) openRoute('编辑应用');
  else askToSignIn();
}

/** The user's own choice of functions over the incentive figures of the company. */
export default function AppsTabScreen() {
  const { favourites, refused, loading, reload } = useFavourites();
  const shown = useShown();
  /** May have to ask the service first. What was pressed last opens, once. */
  const opening = useRef<MenuAction>(undefined);
  const act = async (action: MenuAction) => {
    if (opening.current === action) return;
    opening.current = action;
    await runMenuAction(action, () => opening.current === action && shown());
    if (opening.current === action) opening.current = undefined;
  };
  const open = ({ name, onPress, params }: AppMenuEntry) => {
    if (onPress) void act(onPress);
    else if (name) openRoute(name as RouteName, params);
  };
  const pull = () => {
    // The figures below as well.
    refresh('应用');
    refresh('经营日报');
  };
  return (
    <Page refreshing={loading} onRefresh={pull}>
      <MenuGroup
        title="我的应用"
        items={(favourites ?? []).map((entry) => ({
          key: entry.key,
          label: entry.text,
          icon: <MenuTile code={entry.icon} />,
          onPress: () => open(entry),
        }))}
        right={
          <Pressable role="button" onPress={edit} style={styles.edit}>
            <Txt color="accent">编辑</Txt>
          </Pressable>
        }
      >
        {refused && <Refused text="应用没有加载成功" onRetry={reload} />}
        {favourites?.length === 0 && !refused && (
          <Txt size={14} color="ink2" align="center" style={styles.none}>
            还没有应用，点击“编辑”添加
          </Txt>
        )}
      </MenuGroup>
      <FiguresPanel />
    </Page>
  );
}

const styles = StyleSheet.create({
  edit: { minWidth: touch, minHeight: touch, alignItems: 'flex-end', justifyContent: 'center' },
  none: { paddingVertical: 20 },
});
