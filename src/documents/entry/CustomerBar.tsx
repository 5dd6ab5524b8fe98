import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors, Txt } from '@/core/ui';
import type { CustomerBalance } from '../rules';

interface Props {
  caption: string;
  name?: string;
  balance: CustomerBalance;
  /** Invites to what a press opens. */
  hint?: string;
  onPress: () => void;
}

/** Whom a document is for and how his money stands; stays above all its pages. */
export function CustomerBar({ caption, name, balance, hint, onPress }: Props) {
  return (
    <Pressable
      role="button"
      aria-label={name ? `${caption}${name} ${balance.caption}${balance.amount}` : `${caption}${hint}`}
      onPress={onPress}
      style={({ pressed }) => [styles.bar, pressed && styles.pressed]}
    >
      <View style={styles.who}>
        <Txt size={12} color="ink2">
          {caption}
          {name && hint ? (
            <Txt size={12} color="accent">
              {'  '}
              {hint}
            </Txt>
          ) : null}
        </Txt>
        <Txt size={16} bold lines={2}>
          {name}
        </Txt>
      </View>
      <View>
        {name ? (
          <>
            <Txt size={12} color="ink2" align="right" style={styles.colon}>
              {balance.caption}：
            </Txt>
            <Txt
              size={20}
              bold
              align="right"
              style={styles.amount}
              color={balance.caption === '欠款总额' && balance.amount > 0 ? 'out' : 'ink'}
            >
              {balance.amount}
            </Txt>
          </>
        ) : null}
        {name ? null : <Txt color="accent">{hint}</Txt>}
      </View>
      <ChevronRight size={18} color={colors.ink3} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 56,
    paddingLeft: 16,
    paddingRight: 8,
    paddingVertical: 4,
    backgroundColor: colors.group,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  pressed: { backgroundColor: colors.field },
  who: { flex: 1, minWidth: 0 },
  // As high as the name, so that both captions stand on one line.
  amount: { lineHeight: 22 },
  // The full-width colon is mostly empty: this puts caption and number on one edge.
  colon: { marginRight: -6 },
});
