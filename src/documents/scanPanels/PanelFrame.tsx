import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors, FieldScroll, space, Txt } from '@/core/ui';

interface Props {
  title: ReactNode;
  facts: readonly string[];
  /** As high as its content, where no camera stands above it. */
  fitted?: boolean;
  children: ReactNode;
}

/** What was scanned, above what is entered for it. */
export function PanelFrame({ title, facts, fitted, children }: Props) {
  return (
    <FieldScroll style={!fitted && styles.panel}>
      {title}
      <View style={styles.facts}>
        {facts.map((fact) => (
          <Txt key={fact} size={14} color="ink2">
            {fact}
          </Txt>
        ))}
      </View>
      {children}
    </FieldScroll>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: colors.group },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.l, rowGap: 2 },
});
