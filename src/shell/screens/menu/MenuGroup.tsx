import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Group, IconGrid, type IconGridItem, space } from '@/core/ui';

interface Props {
  title?: string;
  right?: ReactNode;
  items: readonly IconGridItem[];
  /** Above the entries. */
  children?: ReactNode;
}

/** Functions of the client under one heading. */
export function MenuGroup({ title, right, items, children }: Props) {
  return (
    <Group title={title} right={right}>
      {children}
      <View style={!title && styles.untitled}>
        <IconGrid items={items} />
      </View>
    </Group>
  );
}

const styles = StyleSheet.create({ untitled: { paddingTop: space.l } });
