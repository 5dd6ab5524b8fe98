import { useCallback, useEffect } from 'react';
import { useUnreadAnnouncements } from '@/circle_trade';
import { getLoginState, signInTried, useAnyAction, useLogin } from '@/core/login';
import { useShown } from '@/core/nav';
import { Page, useLate } from '@/core/ui';
import { mayOpen } from '../../../rules/mayOpen';
import { areaTile, openArea } from '../../menu/areaEntry';
import { MenuGroup } from '../../menu/MenuGroup';
import { offerSignIn } from '../../menu/offerSignIn';
import { useGrants } from '../../menu/useGrants';
import { circleMenu } from './circleMenu';

/** The way into the marketplace. It loads again after every action of the login state, a visit of the tab included. */
export default function CircleTabScreen() {
  const record = useLogin(({ login }) => login);
  const { granted, answered, loading, load, forget } = useGrants(true);
  const shown = useShown();
  const late = useLate();
  const { unread, loadUnread } = useUnreadAnnouncements();

  const reload = useCallback(() => {
    // The end of the automatic sign-in is an action of its own.
    if (!signInTried()) return;
    offerSignIn(reload);
    void load();
  }, [load]);
  useEffect(reload, [reload]);
  useAnyAction(() => {
    // Whoever is signed out may look at another screen without being asked.
    if (!getLoginState().logined && !shown()) forget();
    else reload();
  });

  const announcements = [...unread.values()].reduce((total, count) => total + count, 0);
  const items = circleMenu
    .filter((entry) => mayOpen(entry, record, granted))
    .map((entry) => ({
      ...areaTile(entry),
      badge: entry.key === '我的供货商' ? announcements : undefined,
      onPress: () => openArea(entry),
    }));

  return (
    <Page
      refreshing={loading}
      onRefresh={() => {
        void load();
        loadUnread();
      }}
    >
      {/* A slow answer keeps back only what depends on it. */}
      {(answered || late) && <MenuGroup items={items} />}
    </Page>
  );
}
