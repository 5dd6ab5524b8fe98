import CircleAlert from 'lucide-react-native/icons/circle-alert';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import { useRef } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Txt } from '../Txt';
import { colors, radius } from '../theme';
import { useWindowInsets } from '../useInsets';
import { useKeyboardOverlap } from '../useKeyboardOverlap';
import { type ToastMessage, toasts } from './toast';
import { useClearOfField } from './useClearOfField';

/** Room for the highest bottom bar: a button above tabs. */
const overBottomBar = 130;
const overSheet = 12;
/** Of the title bar. */
const barHeight = 48;
const arrowWidth = 56;

const icons = {
  fail: <CircleAlert size={20} strokeWidth={2.2} color={colors.onDarkFail} />,
  success: <CircleCheck size={20} strokeWidth={2.2} color={colors.onDarkDone} />,
  info: null,
  loading: <ActivityIndicator size={20} color={colors.white} />,
};

export function ToastBox({ kind, text }: ToastMessage) {
  return (
    <View style={styles.box} role={kind === 'fail' ? 'alert' : 'status'} aria-live="polite">
      {icons[kind] && <View style={styles.icon}>{icons[kind]}</View>}
      <Txt size={14} color="white" style={styles.text}>
        {text}
      </Txt>
    </View>
  );
}

/**
 * Leaves the corner with the title bar's arrow free: iPhones have no other way back. Phones leave out a view that draws
 * nothing, unless it says otherwise.
 */
function Block({ top }: { top: number }) {
  return (
    <>
      <View collapsable={false} style={[styles.block, { left: arrowWidth }]} />
      <View collapsable={false} style={[styles.block, { top: top + barHeight }]} />
    </>
  );
}

interface Props {
  /** Height of the sheet that it stands above: what it says is about something in there. */
  sheet?: number;
  /** Above a question, which can always be answered. */
  question?: boolean;
}

/** The current message. Every overlay holds one, and only the topmost shows it. */
export function ToastView({ sheet, question }: Props) {
  const { message, loading } = toasts.use();
  const insets = useWindowInsets();
  const area = useRef<View>(null);
  const keyboard = useKeyboardOverlap(area);
  // Whoever is asked whether to send must not read that it is being sent.
  const shown = message ?? (question ? undefined : loading.at(-1));
  const bottom = useClearOfField(
    shown,
    sheet === undefined ? Math.max(keyboard, insets.bottom) + overBottomBar : keyboard + sheet + overSheet,
  );
  return (
    <>
      {!question && loading.some(({ blocks }) => blocks) && <Block top={insets.top} />}
      <View ref={area} collapsable={false} style={[styles.area, { paddingTop: insets.top + overSheet }]}>
        {shown && <ToastBox {...shown} />}
        {/* Gives way where the message would leave the screen. */}
        <View style={[styles.below, { height: bottom }]} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  area: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingHorizontal: 24,
    pointerEvents: 'none',
  },
  block: StyleSheet.absoluteFill,
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 38,
    maxWidth: 420,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: radius.button,
    backgroundColor: colors.toast,
  },
  below: { flexShrink: 1 },
  icon: { flexShrink: 0 },
  text: { flexShrink: 1 },
});
