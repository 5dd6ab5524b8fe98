import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useEffect, useRef } from 'react';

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
