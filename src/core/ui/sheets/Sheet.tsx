import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import X from 'lucide-react-native/icons/x';
import { type ReactNode, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomBar } from '../BottomBar';
import { Button } from '../Button';
import { FreezingView } from '../FreezingView';
import { IconButton } from '../IconButton';
import { LeaveSheet, SheetFrame } from '../overlay/SheetFrame';
import { toasts } from '../overlay/toast';
import { FaultBoundary } from '../states/FaultBoundary';
import { Refused } from '../states/Refused';
import { Txt } from '../Txt';
import { colors } from '../theme';

interface Props {
  visible: boolean;
  title?: string;
  /** A tap outside, the back key or Escape. */
  onClose: () => void;
  /** The back key or Escape, where it does something else than a tap outside. */
  onBack?: () => void;
  /** Fraction of the window's height, 1 for a page over the page; without it the content decides. */
  height?: number;
  side?: 'bottom' | 'right';
  /** Black up to the edges of the screen, for pictures. */
  dark?: boolean;
  /** Beside the title. */
  left?: ReactNode;
  right?: ReactNode;
  /** Stays below the content; usually a BottomBar. */
  footer?: ReactNode;
  /** The words of the button that closes a sheet without a footer of its own. */
  closeWith?: string;
  /** A cross beside the title that closes the sheet. */
  cross?: boolean;
  /** True while its content is being saved. */
  frozen?: boolean;
  children?: ReactNode;
}

/** A panel that rises from the bottom. Its content is mounted only while it is visible. */
export function Sheet({
  visible,
  title,
  onClose,
  onBack,
  height,
  side,
  dark,
  left = title && height === 1 && <WayOut />,
  cross,
  right = cross && <Cross />,
  closeWith,
  frozen = false,
  footer = closeWith && (
    <BottomBar>
      <LeaveButton title={closeWith} />
    </BottomBar>
  ),
  children,
}: Props) {
  if (!visible) return null;
  const filled = height !== undefined || side === 'right';
  return (
    <SheetFrame label={title} height={height} side={side} dark={dark} onClose={onClose} onBack={onBack}>
      <FreezingView frozen={frozen} style={filled ? styles.fill : styles.shrink}>
        {(title || left || right) && (
          <View style={styles.head}>
            <View style={styles.left}>{left}</View>
            <Txt size={17} bold lines={1} role="heading" style={styles.title}>
              {title}
            </Txt>
            <View style={styles.right}>{right}</View>
          </View>
        )}
        <View style={filled ? styles.fill : styles.shrink}>
          <FaultBoundary instead={(retry) => <Refused text="出错！" onRetry={retry} />}>
            {children}
          </FaultBoundary>
        </View>
        {footer}
      </FreezingView>
    </SheetFrame>
  );
}

function Cross() {
  return <IconButton icon={X} label="关闭" onPress={useContext(LeaveSheet)} />;
}

/** While taps are blocked, only this corner of the window takes them: iPhones have no other way out of a sheet that fills it. */
function WayOut() {
  const leave = useContext(LeaveSheet);
  const blocked = toasts.use().loading.some(({ blocks }) => blocks);
  return blocked && <IconButton icon={ChevronLeft} size={26} label="返回" onPress={leave} />;
}

/** Closes the sheet that it stands in, but asks whoever would lose something. */
export function LeaveButton({ title = '返回' }: { title?: string }) {
  return <Button kind="quiet" title={title} onPress={useContext(LeaveSheet)} />;
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 49,
    paddingHorizontal: 4,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  title: { flexShrink: 1 },
  left: { flex: 1, alignItems: 'flex-start' },
  right: { flex: 1, alignItems: 'flex-end' },
  fill: { flex: 1 },
  shrink: { flexShrink: 1 },
});
