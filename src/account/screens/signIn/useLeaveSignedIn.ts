import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { firstNoticeGuideStorage } from '@/core/constants';
import { leadBack, tabsRoute } from '@/core/nav';
import { readJson } from '@/core/storage';

/** Leads a signed-in user on: back to what he was at, or from the tabs to the guide as long as he has not left that. */
export function useLeaveSignedIn(): () => Promise<void> {
  const navigation = useNavigation();
  const { key } = useRoute();
  const leaving = useRef<Promise<void>>(undefined);
  const leave = useCallback(async () => {
    const flags = await readJson<{ noUser?: unknown }>(firstNoticeGuideStorage);
    const stack = navigation.getState();
    const place = stack?.routes.findIndex((route) => route.key === key) ?? -1;
    // He may have gone home while the answer was on its way.
    if (!stack || place < 0) return;
    // The guide leads home, which would end what he was at.
    const guides = !flags?.noUser && stack.routes[place - 1]?.name === tabsRoute;
    const onwards = guides ? StackActions.replace('新手指南', { first: true }) : StackActions.pop();
    // By its key: the user may be reading an agreement on top of this screen.
    leadBack(() => navigation.dispatch({ ...onwards, source: key, target: stack.key }));
  }, [navigation, key]);
  return useCallback(() => {
    leaving.current ??= leave();
    return leaving.current;
  }, [leave]);
}
