import CircleX from 'lucide-react-native/icons/circle-x';
import Search from 'lucide-react-native/icons/search';
import { type ReactNode, useRef } from 'react';
import { Pressable, StyleSheet, TextInput, View } from 'react-native';
import { Txt } from '../Txt';
import { colors, maxFontScale, space, text, touch } from '../theme';
import { FilterButton, type FilterButtonProps } from './FilterButton';
import { selectAtFocus } from './selectAtFocus';

export interface SearchBarProps {
  value: string;
  onChange: (text: string) => void;
  /** The button and the keyboard's search key. Without it there is no button. */
  onSearch?: () => void;
  placeholder?: string;
  filter?: FilterButtonProps;
  button?: string;
  /** Instead of the filter: what is searched, a scan button ... */
  left?: ReactNode;
  right?: ReactNode;
  autoFocus?: boolean;
  /** The mark that empties the box. */
  clear?: boolean;
  onFocus?: () => void;
}

/** The next scan takes its place: two in a row find nothing. A mobile number with a digit too few or too many can be mended. */
const isBarcode = (text: string) => /^(\d{8}|(?!1)\d{12}|\d{13,14})$/.test(text);

export function SearchBar({
  value,
  onChange,
  onSearch,
  placeholder = '请输入',
  filter,
  button = '搜索',
  left,
  right,
  autoFocus,
  clear = true,
  onFocus,
}: SearchBarProps) {
  const input = useRef<TextInput>(null);
  const startAnew = () => {
    onChange('');
    input.current?.focus();
  };
  return (
    <View style={styles.bar}>
      {filter && <FilterButton {...filter} />}
      {left}
      <Pressable accessible={false} tabIndex={-1} onPress={() => input.current?.focus()} style={styles.box}>
        <Search size={17} color={colors.ink3} />
        <TextInput
          ref={input}
          aria-label={placeholder}
          value={value}
          onChangeText={onChange}
          placeholder={placeholder}
          placeholderTextColor={colors.ink3}
          autoFocus={autoFocus}
          selectTextOnFocus={isBarcode(value) && selectAtFocus.selectTextOnFocus}
          onFocus={(event) => {
            if (isBarcode(value)) selectAtFocus.onFocus?.(event);
            onFocus?.();
          }}
          autoCorrect={false}
          returnKeyType="search"
          onSubmitEditing={onSearch}
          maxFontSizeMultiplier={maxFontScale}
          selectionColor={colors.accent}
          style={styles.input}
        />
        {value && clear ? (
          <Pressable role="button" aria-label="清除" onPress={startAnew} style={styles.clear}>
            <CircleX size={17} color={colors.ink3} />
          </Pressable>
        ) : null}
      </Pressable>
      {right}
      {onSearch ? (
        <Pressable
          role="button"
          onPress={() => {
            input.current?.blur();
            onSearch();
          }}
          style={styles.search}
        >
          <Txt bold color="accent">
            {button}
          </Txt>
        </Pressable>
      ) : (
        <View style={styles.end} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingLeft: space.m,
    backgroundColor: colors.group,
  },
  box: {
    flex: 1,
    minWidth: 0,
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: space.m,
    borderRadius: 6,
    backgroundColor: colors.field,
  },
  input: { ...text(14), flex: 1, minWidth: 0, minHeight: 40, padding: 0, color: colors.ink, outlineWidth: 0 },
  // Larger than the box is high, and over the end of the text.
  clear: {
    width: touch,
    height: touch,
    marginVertical: -2,
    marginLeft: -4,
    marginRight: -12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  search: {
    minWidth: 54,
    minHeight: touch,
    paddingHorizontal: space.m,
    alignItems: 'center',
    justifyContent: 'center',
  },
  end: { width: space.m },
});
