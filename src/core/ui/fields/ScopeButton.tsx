import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { Pressable, StyleSheet } from 'react-native';
import { Txt } from '../Txt';
import { colors, touch } from '../theme';

interface Props {
  /** What is searched now. */
  scope?: string;
  /** Read aloud before it. */
  label: string;
  onPress: () => void;
}

/** At the left of a search: which records it looks through, and the way to others. */
export function ScopeButton({ scope = '', label, onPress }: Props) {
  return (
    <Pressable role="button" aria-label={`${label} ${scope}`} onPress={onPress} style={styles.scope}>
      <Txt bold>{scope}</Txt>
      <ChevronDown size={16} strokeWidth={2.2} color={colors.ink2} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  scope: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    minWidth: 62,
    minHeight: touch,
    paddingRight: 6,
  },
});
