import { NavigationContext, useNavigation } from '@react-navigation/native';
import { useCallback, useContext, useEffect, useRef, useSyncExternalStore } from 'react';
import { toast } from '../ui';
import { useLatest } from '../useLatest';

/**
 * Tells whether this screen is the one on top, or whether this sheet is still open. An answer that comes after the user
 * went elsewhere must not take him away from there.
 */
export function useShown(): () => boolean {
  // Sheets that a plain function opened belong to no screen.
  const navigation = useContext(NavigationContext);
  const mounted = useRef(false);
  useEffect(() => {
    mounted.current = true;
    return () => {
      mounted.current = false;
    };
  }, []);
  return useCallback(() => mounted.current && (navigation?.isFocused() ?? true), [navigation]);
}

/** The same, drawn again when it changes, as long as that is followed. */
export function useIsShown(followed: boolean): boolean {
  const navigation = useContext(NavigationContext);
  const follow = useCallback(
    (changed: () => void) => {
      const stop = followed
        ? (['focus', 'blur'] as const).map((event) => navigation?.addListener(event, changed))
        : [];
      return () => {
        for (const one of stop) one?.();
      };
    },
    [navigation, followed],
  );
  return useSyncExternalStore(follow, () => navigation?.isFocused() ?? true);
}

/**
 * Runs something where its user sees it: now, or once he is back on this screen. So an answer leads on only who has waited
 * for it, and whoever went elsewhere when he returns, since what he did here is done.
 */
export function useWhenShown(): (run: () => void) => void {
  const navigation = useContext(NavigationContext);
  const shown = useShown();
  const waiting = useRef<() => void>(undefined);
  useEffect(
    () =>
      navigation?.addListener('focus', () => {
        const run = waiting.current;
        waiting.current = undefined;
        run?.();
      }),
    [navigation],
  );
  return useCallback(
    (run) => {
      if (shown()) run();
      else waiting.current = run;
    },
    [shown],
  );
}

/**
 * For a press that has to ask before it can open something. Nothing else can be tapped until the answer is there; whoever
 * has gone back by then gets nothing.
 */
export function useWhileShown(): <Answer>(asked: Promise<Answer>) => Promise<Answer | undefined> {
  const shown = useShown();
  return useCallback(
    async (asked) => {
      const answer = await asked.finally(toast.blocking());
      return shown() ? answer : undefined;
    },
    [shown],
  );
}

/** Runs each time the user comes back to this screen from another, where he may have changed what this one shows. */
export function useReturn(run: () => void): void {
  const navigation = useNavigation();
  const latest = useLatest(run);
  useEffect(() => {
    let left = false;
    const stop = [
      navigation.addListener('blur', () => {
        left = true;
      }),
      navigation.addListener('focus', () => {
        if (left) latest.current();
        left = false;
      }),
    ];
    return () => {
      for (const one of stop) one();
    };
  }, [navigation]);
}
