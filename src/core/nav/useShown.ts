import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';

/**
 * Tells whether this screen is the one on top. An answer that comes after the user went elsewhere must not take him
 * away from there.
 */
export function useShown(): () => boolean {
  const navigation = useNavigation();
  return useCallback(() => navigation.isFocused(), [navigation]);
}
