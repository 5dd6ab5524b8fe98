import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { type FactsProps, space, Txt, touch } from '@/core/ui';
import { CertificateCard } from '../CertificateCard';

interface Props {
  name?: string;
  lines: FactsProps['lines'];
  producer?: string;
  selected?: boolean;
  onPress: () => void;
  onProducer: () => void;
  children?: ReactNode;
}

/** A goods whose manufacturer has licences of his own to look at. */
export function GoodsCard({ name, producer, onProducer, children, ...card }: Props) {
  return (
    <CertificateCard title={name} {...card}>
      {children}
      <Pressable role="button" disabled={!producer} onPress={onProducer} style={styles.producer}>
        <Txt color="ink2">
          生产厂家：
          <Txt color="accent">{producer}</Txt>
        </Txt>
      </Pressable>
    </CertificateCard>
  );
}

const styles = StyleSheet.create({
  // Its words stand as close to the lines above as those do to one another.
  producer: { justifyContent: 'center', minHeight: touch, marginVertical: -space.m },
});
