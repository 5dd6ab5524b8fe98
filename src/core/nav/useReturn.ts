import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useLatest } from '../useLatest';

/** Runs when the user comes back to this screen from another, where he may have changed what this one shows. */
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
