import { memo, type ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { colors, Txt, useFontScale } from '@/core/ui';

/** So many characters stay on one line. */
const shortTitle = 4;

interface EntryProps {
  title?: string;
  current: boolean;
  onPress: () => void;
}

export const SideEntry = memo(function SideEntry({ title = '', current, onPress }: EntryProps) {
  return (
    <Pressable
      role="tab"
      aria-selected={current}
      onPress={onPress}
      style={[styles.entry, current && styles.current]}
    >
      <Txt
        size={14}
        bold={current}
        color={current ? 'accent' : 'ink2'}
        align="center"
        fit={title.length <= shortTitle}
        lines={2}
      >
        {title}
      </Txt>
    </Pressable>
  );
});

/** Narrower, or with larger letters, a barcode would break between this column and the goods' picture. */
const roomForPictures = 260;

export function useRoomForPictures(): boolean {
  const { width } = useWindowDimensions();
  return width / useFontScale().scale > roomForPictures;
}

/** Percent of the width: four characters. */
const share = 18;

/** The kinds of goods beside their list, as `SideEntry`s. */
export function SideColumn({ children }: { children: ReactNode }) {
  const { scale } = useFontScale();
  return (
    <ScrollView
      style={[styles.column, { width: `${share * scale}%` }]}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  column: { flexGrow: 0, flexShrink: 0, backgroundColor: colors.ground },
  entry: {
    minHeight: 46,
    paddingHorizontal: 1,
    paddingVertical: 6,
    justifyContent: 'center',
    borderLeftWidth: 3,
    borderLeftColor: 'transparent',
  },
  current: { backgroundColor: colors.group, borderLeftColor: colors.accent },
});
