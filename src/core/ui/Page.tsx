import { type ComponentProps, type ReactNode, useContext, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FreezingView } from './FreezingView';
import { FieldScroll } from './fields/FieldScroll';
import { PullRefresh } from './pull/PullRefresh';
import { colors, space } from './theme';
import { BottomKept, useBottomInset } from './useInsets';
import { useKeyboardOverlap } from './useKeyboardOverlap';

interface Props {
  children?: ReactNode;
  /** Stays at the lower end; usually a BottomBar. */
  footer?: ReactNode;
  /** False for pages whose content scrolls itself, such as lists: it then fills the page to its edges. */
  scroll?: boolean;
  /** Under the title bar, above what scrolls: what the page is about, a search bar, tabs. */
  banner?: ReactNode;
  /** Below the banner, for a group that stays above a list. */
  head?: ReactNode;
  onRefresh?: () => void;
  refreshing?: boolean;
  /** While what stands on the page is being saved: a change would be lost. */
  frozen?: boolean;
  /** White instead of the grey ground, for sign-in and texts to read. */
  plain?: boolean;
  onMoreBelow?: ComponentProps<typeof FieldScroll>['onMoreBelow'];
}

/** The content of a screen under its title bar. */
export function Page({
  children,
  footer,
  scroll = true,
  banner,
  head,
  onRefresh,
  refreshing = false,
  frozen = false,
  plain,
  onMoreBelow,
}: Props) {
  const page = useRef<View>(null);
  const inset = useBottomInset();
  const covered = useKeyboardOverlap(page);
  // A sheet moves above the keyboard with all that it holds.
  const kept = useContext(BottomKept);
  const keyboard = kept ? 0 : covered;
  // Only a pull shows the spinner: it would push the page down whenever something reloads by itself.
  const [pulled, setPulled] = useState(false);
  useEffect(() => {
    if (!refreshing) setPulled(false);
  }, [refreshing]);
  const pull = () => {
    setPulled(true);
    onRefresh?.();
  };
  const bottom = footer || keyboard > 0 ? 0 : inset;
  return (
    <FreezingView
      part={page}
      frozen={frozen}
      style={[styles.page, plain && styles.plain, { paddingBottom: keyboard }]}
    >
      {banner}
      {head && <View style={styles.head}>{head}</View>}
      {scroll ? (
        <FieldScroll
          style={styles.fill}
          contentStyle={[styles.content, { paddingBottom: bottom + space.m }]}
          onMoreBelow={onMoreBelow}
          refreshControl={onRefresh && <PullRefresh refreshing={pulled && refreshing} onRefresh={pull} />}
        >
          {children}
        </FieldScroll>
      ) : (
        <View style={[styles.fill, { paddingBottom: bottom }]}>{children}</View>
      )}
      <BottomKept value={kept || keyboard > 0}>{footer}</BottomKept>
    </FreezingView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.ground },
  plain: { backgroundColor: colors.group },
  head: { padding: space.m, paddingBottom: 0 },
  fill: { flex: 1 },
  content: { flexGrow: 1, padding: space.m },
});
