import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';
import { useRefresh } from '../login';
import { useLatest } from '../useLatest';

/**
 * Loads a list again when the user comes back to it after a save without an answer: what he saved may stand there, and he
 * is told to look before he sends it once more.
 */
export function useSecondLook(reload: () => void): void {
  const navigation = useContext(NavigationContext);
  const latest = useLatest(reload);
  const doubtful = useRef(false);
  useRefresh('没有答复的提交', () => {
    doubtful.current = true;
  });
  useEffect(
    () =>
      navigation?.addListener('focus', () => {
        if (doubtful.current) latest.current();
        doubtful.current = false;
      }),
    [navigation],
  );
}
