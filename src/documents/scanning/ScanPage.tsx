import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomBar, colors, IconButton, SearchBar, space, Txt } from '@/core/ui';
import { CameraView } from './CameraView';

interface Props {
  title: string;
  /** Whether the camera reads, and a barcode can be typed. */
  active: boolean;
  onBarcode: (barcode: string) => void;
  /** Absent while the user has to wait. */
  onBack?: () => void;
  /** What was scanned, below a strip of the camera, and the buttons on that strip. */
  panel?: ReactNode;
  buttons?: ReactNode;
}

/** The camera over the whole window, its barcode also typed: prints get scratched, and not every device has a camera. */
export function ScanPage({ title, active, onBarcode, onBack, panel, buttons }: Props) {
  const [typed, setTyped] = useState('');
  const enter = () => {
    const barcode = typed.trim();
    if (!barcode || !active) return;
    setTyped('');
    onBarcode(barcode);
  };
  return (
    <View style={styles.page}>
      <View style={panel ? styles.strip : styles.whole}>
        <CameraView active={active} onScan={onBarcode} />
        <View style={styles.header}>
          <IconButton icon={ChevronLeft} size={26} label="返回" disabled={!onBack} onPress={onBack} />
          <Txt size={17} bold role="heading">
            {title}
          </Txt>
        </View>
        {panel ? <View style={styles.buttons}>{buttons}</View> : null}
      </View>
      {panel ?? (
        <BottomBar
          above={
            <SearchBar
              value={typed}
              placeholder="手动输入条码"
              button="确定"
              onChange={setTyped}
              onSearch={enter}
            />
          }
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  whole: { flex: 1 },
  strip: { height: 200, justifyContent: 'space-between' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: space.xs,
    paddingRight: space.xl,
    backgroundColor: colors.group,
  },
  buttons: { flexDirection: 'row', gap: space.m, padding: space.m },
});
