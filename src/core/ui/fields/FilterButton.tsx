import ListFilter from 'lucide-react-native/icons/list-filter';
import { Pressable, StyleSheet } from 'react-native';
import { Badge } from '../Badge';
import { Txt } from '../Txt';
import { colors, space, touch } from '../theme';

export interface FilterButtonProps {
  /** The number of filters in force. */
  count: number;
  onPress: () => void;
}

export function FilterButton({ count, onPress }: FilterButtonProps) {
  return (
    <Pressable
      role="button"
      aria-label={count > 0 ? `筛选 ${count}` : '筛选'}
      onPress={onPress}
      style={styles.filter}
    >
      <Badge count={count} kind="choice" />
      <Txt bold color="accent">
        筛选
      </Txt>
      <ListFilter size={18} strokeWidth={2.2} color={colors.accent} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  filter: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: touch,
    paddingLeft: space.xs,
    paddingRight: 10,
  },
});
