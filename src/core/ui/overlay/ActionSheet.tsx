import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Txt } from '../Txt';
import { colors } from '../theme';
import type { ActionChoice } from './dialogs';
import { SheetFrame } from './SheetFrame';

interface Props {
  choice: ActionChoice;
  onAnswer: (index: number) => void;
}

export function ActionSheet({ choice: { title, actions, cancel = '取消' }, onAnswer }: Props) {
  return (
    <SheetFrame label={title || '请选择'} onClose={() => onAnswer(-1)}>
      {title ? (
        <Txt size={14} color="ink2" align="center" lines={2} style={styles.title}>
          {title}
        </Txt>
      ) : null}
      <ScrollView style={styles.list}>
        {actions.map(({ text, danger, icon: Icon }, index) => (
          <Pressable
            key={text}
            role="button"
            onPress={() => onAnswer(index)}
            style={({ pressed }) => [styles.row, styles.divided, pressed && styles.pressed]}
          >
            {Icon && <Icon size={20} color={colors.accent} />}
            <Txt
              size={17}
              color={danger ? 'out' : 'ink'}
              align={Icon ? 'left' : 'center'}
              style={Icon && styles.named}
            >
              {text}
            </Txt>
          </Pressable>
        ))}
      </ScrollView>
      <View style={styles.gap} />
      <Pressable
        role="button"
        onPress={() => onAnswer(-1)}
        style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      >
        <Txt size={17} bold align="center">
          {cancel}
        </Txt>
      </Pressable>
    </SheetFrame>
  );
}

const styles = StyleSheet.create({
  title: { padding: 12 },
  list: { flexGrow: 0, flexShrink: 1 },
  row: {
    flexDirection: 'row',
    gap: 12,
    minHeight: 54,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
  },
  // Four letters wide, so that the icons stand below one another.
  named: { minWidth: 72 },
  divided: { borderTopWidth: 1, borderTopColor: colors.hairline },
  gap: { height: 8, backgroundColor: colors.ground },
  pressed: { backgroundColor: colors.field },
});
