import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { colors, space, Txt } from '@/core/ui';

interface Props {
  title: ReactNode;
  facts: readonly string[];
  children: ReactNode;
}

/** What was scanned, above what is entered for it. */
export function PanelFrame({ title, facts, children }: Props) {
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={styles.panel}
      contentContainerStyle={styles.content}
    >
      {title}
      <View style={styles.facts}>
        {facts.map((fact) => (
          <Txt key={fact} size={14} color="ink2">
            {fact}
          </Txt>
        ))}
      </View>
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: colors.group },
  content: { gap: space.m, padding: space.l },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.l, rowGap: 2 },
});
