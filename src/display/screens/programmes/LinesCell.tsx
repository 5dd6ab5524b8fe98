import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Cell, Sheet, space, Txt } from '@/core/ui';

interface Props {
  label: string;
  value: string;
  title: string;
  lines: readonly string[];
}

/** A row whose value is told in full in a sheet. */
export function LinesCell({ label, value, title, lines }: Props) {
  const [open, setOpen] = useState(false);
  return (
    <>
      <Cell label={label} value={value} onPress={value ? () => setOpen(true) : undefined} />
      <Sheet visible={open} title={title} closeWith="关闭" onClose={() => setOpen(false)}>
        <View style={styles.lines}>
          {lines.map((line) => (
            <Txt key={line}>{line}</Txt>
          ))}
        </View>
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({ lines: { gap: space.m, padding: space.xl } });
