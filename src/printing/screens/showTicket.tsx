/*
 * Opens a sheet with the reason on top and, below it, the ticket drawn from the same bytes that a
 * printer would get. The drawing uses the line width stored at that moment, so the bytes should
 * have been laid out for that width. Where printerPort names an obstacle, the button that leads to
 * the printer settings is left out, as no printer could be chosen there.
 */
import Printer from 'lucide-react-native/icons/printer';
import { ScrollView, StyleSheet, View } from 'react-native';
import { openRoute } from '@/core/nav';
import { printerPort } from '@/core/ports';
import { getPrintLineWidth } from '@/core/storage';
import { BottomBar, Button, colors, openSheet, Sheet, space, Txt } from '@/core/ui';
import { TicketPreview } from './TicketPreview';

/** Shows a ticket that can't be printed, with the reason and, where there is one, the way to a printer. */
export function showTicket(bytes: Uint8Array, reason: string): void {
  openSheet((close) => {
    // The sheet closes before the route opens, so that it doesn't lie over the printer settings.
    const choosePrinter = () => {
      close();
      openRoute('打印设置');
    };
    return (
      <Sheet
        visible
        title="小票预览"
        height={0.9}
        onClose={close}
        footer={
          <BottomBar>
            <Button title="关闭" kind="quiet" onPress={close} />
            {!printerPort.obstacle && <Button title="选择打印机" onPress={choosePrinter} />}
          </BottomBar>
        }
      >
        <View role="status" style={styles.reason}>
          <Printer size={18} strokeWidth={2.2} color={colors.warn} />
          <Txt size={14} color="warn" style={styles.text}>
            {reason}
          </Txt>
        </View>
        <ScrollView style={styles.desk} contentContainerStyle={styles.content}>
          <TicketPreview bytes={bytes} width={getPrintLineWidth()} />
        </ScrollView>
      </Sheet>
    );
  });
}

const styles = StyleSheet.create({
  reason: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
    backgroundColor: colors.warnTint,
  },
  text: { flex: 1 },
  desk: { flex: 1, backgroundColor: colors.ground },
  content: { padding: space.m },
});
