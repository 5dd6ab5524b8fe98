/*
 * Places a search box above a sideways row of chips for the chosen records. It holds no state:
 * typed text and removed records go straight to the caller, and the row is gone when nothing is
 * chosen.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Chip, colors, SearchBar, Txt } from '../../ui';
import { type Choice, textOf } from '../records';
import type { CompleteTab } from './filterTabs';

interface Props {
  tab: CompleteTab;
  keyword: string;
  onType: (keyword: string) => void;
  /**
   * Gets the whole record. The pop-up passes its `choose` here, which toggles, so a record already
   * chosen is taken out.
   */
  onRemove: (chosen: Choice) => void;
}

/** Searches the choices of a tab; what is chosen already stays in view beneath. */
export function FilterSearch({ tab, keyword, onType, onRemove }: Props) {
  // The tab names its own fields: `value` gives the chip's key, `label` its text.
  const { label, value } = tab.dataFormat;
  return (
    <View style={styles.search}>
      <SearchBar value={keyword} onChange={onType} placeholder="请输入查询值" />
      {tab.chooseArr.length > 0 && (
        <ScrollView horizontal contentContainerStyle={styles.chips} keyboardShouldPersistTaps="handled">
          <Txt size={14} color="ink2">
            已选：
          </Txt>
          {tab.chooseArr.map(
            (record) =>
              typeof record !== 'string' && (
                <Chip
                  key={textOf(record, value)}
                  text={textOf(record, label)}
                  onRemove={() => onRemove(record)}
                />
              ),
          )}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  search: { borderBottomWidth: 1, borderBottomColor: colors.line },
  chips: { alignItems: 'center', gap: 6, paddingHorizontal: 12 },
});
