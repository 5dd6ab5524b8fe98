import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { createContext, useContext } from 'react';
import { type EdgeInsets, initialWindowMetrics, SafeAreaInsetsContext } from 'react-native-safe-area-context';

const none: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** The screen's unsafe edges; overlays stand outside the provider that screens have. */
export function useInsets(): EdgeInsets {
  return useContext(SafeAreaInsetsContext) ?? initialWindowMetrics?.insets ?? none;
}

/** For what covers the whole window: above a screen that it was opened from, a strip may have taken the status bar's room. */
export function useWindowInsets(): EdgeInsets {
  const insets = useInsets();
  return { ...insets, top: Math.max(insets.top, initialWindowMetrics?.insets.top ?? 0) };
}

/** True where the sheet or the keyboard below already keeps the screen's lower edge free. */
export const BottomKept = createContext(false);

/** What the lowest part of a page or sheet leaves free below itself. */
export function useBottomInset(): number {
  const { bottom } = useInsets();
  const aboveTabs = useContext(BottomTabBarHeightContext) !== undefined;
  return useContext(BottomKept) || aboveTabs ? 0 : bottom;
}
