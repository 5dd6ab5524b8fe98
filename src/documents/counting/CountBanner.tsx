import { StyleSheet, View } from 'react-native';
import { colors, Facts, type FactsProps, SearchBar, space } from '@/core/ui';

interface Props extends Pick<FactsProps, 'lines'> {
  text: string;
  onType: (text: string) => void;
}

/** What is counted, and the search among its lines. */
export function CountBanner({ lines, text, onType }: Props) {
  return (
    <View style={styles.banner}>
      <View style={styles.facts}>
        <Facts lines={lines} />
      </View>
      <SearchBar value={text} onChange={onType} placeholder="品名过滤" />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { borderBottomWidth: 1, borderBottomColor: colors.line, backgroundColor: colors.group },
  facts: { paddingHorizontal: space.l, paddingTop: space.m },
});
