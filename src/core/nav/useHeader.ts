import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useLayoutEffect } from 'react';

interface HeaderParts {
  title?: string;
  left?: ReactNode;
  right?: ReactNode;
}

/** Gives the title bar of this screen its own title and buttons. */
export function useHeader({ title, left, right }: HeaderParts): void {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({
      ...(title !== undefined && { title }),
      ...(left !== undefined && { headerLeft: () => left }),
      ...(right !== undefined && { headerRight: () => right }),
    });
  }, [navigation, title, left, right]);
}
