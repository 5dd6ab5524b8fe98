import { NavigationContext } from '@react-navigation/native';
import { type ComponentProps, createElement, type ReactNode } from 'react';

/** The screen of what a test draws inside `wrapper`: its user leaves it for another one and comes back. */
export function openScreen() {
  let focused = true;
  const heard: Record<string, (() => void)[]> = { focus: [], blur: [] };
  const tell = (event: 'focus' | 'blur') => {
    focused = event === 'focus';
    for (const run of heard[event] ?? []) run();
  };
  const navigation = {
    isFocused: () => focused,
    addListener: (event: string, run: () => void) => {
      heard[event]?.push(run);
      return () => {};
    },
  } as unknown as ComponentProps<typeof NavigationContext>['value'];
  return {
    wrapper: ({ children }: { children: ReactNode }) =>
      createElement(NavigationContext, { value: navigation }, children),
    leave: () => tell('blur'),
    comeBack: () => tell('focus'),
  };
}
