import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useEffect, useRef } from 'react';
import { useShown } from './useShown';

/**
 * Leads the user on after an answer: away from this screen, or to a question about what comes next. Whoever went elsewhere
 * meanwhile is left alone there; he is led on when he comes back, since what he did here is done.
 */
export function useGoOn(): (go: () => void) => void {
  const navigation = useContext(NavigationContext);
  const shown = useShown();
  const waiting = useRef<() => void>(undefined);
  useEffect(
    () =>
      navigation?.addListener('focus', () => {
        waiting.current?.();
        waiting.current = undefined;
      }),
    [navigation],
  );
  return useCallback(
    (go) => {
      if (shown()) go();
      else waiting.current = go;
    },
    [shown],
  );
}
