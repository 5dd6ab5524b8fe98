import { StyleSheet, View } from 'react-native';
import { Txt } from './Txt';
import { type Color, colors, radius } from './theme';

export type StatusKind = 'draft' | 'waiting' | 'audit' | 'done' | 'warning';

const looks: Record<StatusKind, { ink: Color; tint: Color }> = {
  draft: { ink: 'ink2', tint: 'neutralTint' },
  waiting: { ink: 'warn', tint: 'warnTint' },
  audit: { ink: 'accent', tint: 'accentTint' },
  done: { ink: 'in', tint: 'inTint' },
  warning: { ink: 'out', tint: 'outTint' },
};

interface Props {
  kind: StatusKind;
  text: string;
}

export function Status({ kind, text }: Props) {
  const { ink, tint } = looks[kind];
  return (
    <View style={[styles.chip, { backgroundColor: colors[tint] }]}>
      <Txt size={12} color={ink} lines={1}>
        {text}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { alignSelf: 'center', paddingHorizontal: 6, paddingVertical: 1, borderRadius: radius.chip },
});
