import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';
import { useRefresh } from '../login';
import { useLatest } from '../useLatest';

/**
 * Loads a list again after a save without an answer, as soon as the user sees it: what he saved may stand there, and he is
 * told to look before he sends it once more.
 */
export function useSecondLook(reload: () => void): void {
  const navigation = useContext(NavigationContext);
  const latest = useLatest(reload);
  const doubtful = useRef(false);
  useRefresh('没有答复的提交', () => {
    if (navigation?.isFocused()) latest.current();
    else doubtful.current = true;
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
