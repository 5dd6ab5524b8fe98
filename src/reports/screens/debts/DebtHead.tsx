import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Figure, space, Txt } from '@/core/ui';

interface Props {
  caption: string;
  /** False while it is not known. */
  debt: number | false;
  /** When the service last added the debts up. */
  time?: string;
  right?: ReactNode;
}

/** What is owed in all. */
export function DebtHead({ caption, debt, time = '', right }: Props) {
  return (
    <View style={styles.head}>
      <View style={styles.sums}>
        <Figure caption={caption} value={debt} size={24} />
        <Txt size={12} color="ink2">{`最新统计时间:\u2002${time}`}</Txt>
      </View>
      {right}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center' },
  sums: { flex: 1, paddingLeft: 16, paddingVertical: space.s },
});
