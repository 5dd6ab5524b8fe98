import { Pressable, StyleSheet, View } from 'react-native';
import { Txt } from './Txt';
import { colors, touch } from './theme';

interface Props {
  data: readonly string[];
  /** Index of the selected tab; the caller moves it. */
  value?: number;
  onChange?: (index: number) => void;
}

/** So many characters are not broken between two lines. */
const shortTitle = 5;

/** Text tabs of equal width, the selected one underlined. */
export function TabHeaderView({ data, value = 0, onChange }: Props) {
  return (
    <View role="tablist" style={styles.tabs}>
      {data.map((title, index) => {
        const selected = index === value;
        return (
          <Pressable
            key={title}
            role="tab"
            aria-selected={selected}
            onPress={() => onChange?.(index)}
            style={styles.tab}
          >
            <Txt
              bold={selected}
              color={selected ? 'accent' : 'ink2'}
              align="center"
              fit={title.length <= shortTitle}
            >
              {title}
            </Txt>
            {selected && <View style={styles.underline} />}
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  tabs: {
    flexDirection: 'row',
    backgroundColor: colors.group,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  tab: { flex: 1, minHeight: touch, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 2 },
  underline: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 3,
    backgroundColor: colors.accent,
  },
});
