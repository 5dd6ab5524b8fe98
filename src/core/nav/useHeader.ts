import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useLayoutEffect } from 'react';

interface HeaderParts {
  title?: string;
  left?: ReactNode;
  right?: ReactNode;
}

/** Buttons leave the title bar together with the part of the screen that put them there. */
function useHeaderSide(side: 'headerLeft' | 'headerRight', content: ReactNode): void {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    if (!content) return;
    navigation.setOptions({ [side]: () => content });
    return () => navigation.setOptions({ [side]: undefined });
  }, [navigation, side, content]);
}

/** Gives the title bar of this screen its own title and buttons. */
export function useHeader({ title, left, right }: HeaderParts): void {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    if (title !== undefined) navigation.setOptions({ title });
  }, [navigation, title]);
  useHeaderSide('headerLeft', left);
  useHeaderSide('headerRight', right);
}
