import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Txt } from '../Txt';
import { colors, touch } from '../theme';
import type { AlertQuestion, DialogButton } from './dialogs';
import { useLayer } from './layers';
import { Overlay } from './Overlay';
import { ToastView } from './ToastView';

interface Props {
  question: AlertQuestion & { buttons: readonly DialogButton[] };
  onAnswer: (button: DialogButton) => void;
  onBack: () => void;
}

export function AlertDialog({ question, onAnswer, onBack }: Props) {
  const topmost = useLayer(onBack);
  const title = question.title || '提示';
  return (
    <Overlay label={title} onBack={onBack}>
      <View style={styles.scrim}>
        <AlertBox question={question} title={title} onAnswer={onAnswer} />
      </View>
      {topmost && <ToastView question />}
    </Overlay>
  );
}

function AlertBox({ question, title, onAnswer }: Omit<Props, 'onBack'> & { title: string }) {
  const { text, buttons, scroll } = question;
  const window = useWindowDimensions();
  const stacked = buttons.length > 2;
  return (
    // Takes the first focus: Enter must not give an answer that nobody read.
    <View tabIndex={-1} style={[styles.box, scroll && { width: window.width * 0.7 + 24, maxWidth: '92%' }]}>
      <Txt size={17} bold align="center" role="heading" style={styles.title}>
        {title}
      </Txt>
      {text ? (
        <ScrollView style={{ maxHeight: window.height / 2 }} contentContainerStyle={styles.body}>
          {scroll && text.includes('\n') ? (
            // Lines of the service, such as tables of goods, keep their own breaks.
            <ScrollView horizontal>
              <Txt color="ink2">{text}</Txt>
            </ScrollView>
          ) : (
            <Txt color="ink2" align="center">
              {text}
            </Txt>
          )}
        </ScrollView>
      ) : (
        <View style={styles.noBody} />
      )}
      <View style={stacked ? undefined : styles.row}>
        {buttons.map((button, index) => (
          <Pressable
            key={button.text}
            role="button"
            onPress={() => onAnswer(button)}
            style={({ pressed }) => [
              styles.button,
              !stacked && styles.beside,
              !stacked && index > 0 && styles.divided,
              pressed && styles.pressed,
            ]}
          >
            <Txt
              size={16}
              bold={button.bold}
              color={button.danger ? 'out' : button.bold ? 'accent' : 'ink'}
              align="center"
            >
              {button.text}
            </Txt>
          </Pressable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  scrim: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 16,
    backgroundColor: colors.scrim,
  },
  box: {
    width: 300,
    maxWidth: '100%',
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: colors.group,
    outlineWidth: 0,
  },
  title: { paddingTop: 16, paddingHorizontal: 12 },
  body: { paddingHorizontal: 16, paddingTop: 6, paddingBottom: 16 },
  noBody: { height: 16 },
  row: { flexDirection: 'row' },
  button: {
    minHeight: touch + 4,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderColor: colors.line,
  },
  beside: { flex: 1 },
  divided: { borderLeftWidth: 1 },
  pressed: { backgroundColor: colors.field },
});
