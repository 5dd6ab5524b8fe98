/*
 * Shows the settings for tickets and, where this device can reach printers, the current printer
 * and the paired ones. The screen calls usePrinter once and hands the same state to the footer and
 * both printer groups, so a connection made in one place shows in the others. Ticket settings
 * don't depend on a printer: they are read from storage when the screen opens and are written back
 * with each change.
 */
import Printer from 'lucide-react-native/icons/printer';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { type PrinterDevice, printerPort } from '@/core/ports';
import { getPrintDykd, getPrintSaleNumShow, setPrintDykd, setPrintSaleNumShow } from '@/core/storage';
import {
  BottomBar,
  Button,
  Cell,
  CellField,
  colors,
  Group,
  Page,
  RadioRow,
  space,
  Txt,
  touch,
} from '@/core/ui';
import { usePrinter } from './usePrinter';

const quantityModes = [
  { label: '默认', value: 1 },
  { label: '制单', value: 2 },
] as const;

/**
 * With an obstacle its text replaces both printer groups, while the footer and the ticket settings
 * stay usable. Calling usePrinter again in a child would open a second state with its own
 * connection handling.
 */
export default function PrinterSettingsScreen() {
  const printer = usePrinter();
  return (
    <Page
      footer={
        <BottomBar>
          <Button title="打印测试" kind="quiet" onPress={printer.printHere} />
          <Button title="独立打印测试" onPress={printer.printAlone} />
        </BottomBar>
      }
    >
      <TicketSettings />
      {printerPort.obstacle ? (
        <Group inset>
          <Txt color="ink2">{printerPort.obstacle}</Txt>
        </Group>
      ) : (
        <>
          <CurrentPrinter {...printer} />
          <PairedPrinters {...printer} />
        </>
      )}
    </Page>
  );
}

/**
 * The field keeps what is typed, even an empty text, apart from the stored width. Only a number
 * above 0 is stored: an empty text counts as 0 and letters as NaN, and both fail the comparison.
 */
function TicketSettings() {
  const [width, setWidth] = useState(String(getPrintDykd()));
  const [mode, setMode] = useState(getPrintSaleNumShow);
  return (
    <Group divided>
      <CellField
        label="纸张宽度:"
        required
        keyboard="decimal"
        placeholder="请输入"
        value={width}
        onChangeText={(text) => {
          setWidth(text);
          // While the field is empty, tickets keep the last width.
          if (Number(text) > 0) setPrintDykd(text);
        }}
      />
      <RadioRow
        label="销售数量显示方式"
        options={quantityModes}
        value={mode}
        onChange={(chosen) => {
          setMode(chosen);
          setPrintSaleNumShow(chosen);
        }}
      />
    </Group>
  );
}

type PrinterState = ReturnType<typeof usePrinter>;

/**
 * Without a chosen printer both cells stay empty and the button is missing, since toggle has
 * nothing to act on.
 */
function CurrentPrinter({ current, connected, toggle }: PrinterState) {
  const state = connected ? '已连接' : '未连接';
  return (
    <Group divided>
      <Cell label="当前设备:" value={current?.name} />
      <Cell label="设备状态:" value={current && state} />
      {current && (
        <View style={styles.button}>
          <Button small kind="outline" title={connected ? '断开连接' : '点击连接'} onPress={toggle} />
        </View>
      )}
    </Group>
  );
}

/**
 * Choosing a row connects at once; searching may replace the whole list.
 */
function PairedPrinters({ devices, choose, search }: PrinterState) {
  return (
    <Group title="设备列表" divided>
      {devices.map((device) => (
        <DeviceRow key={device.id} device={device} onChoose={() => choose(device)} />
      ))}
      <View style={styles.button}>
        <Button small kind="outline" title="查找设备" onPress={search} />
        <Txt size={14} color="ink2">
          提示:如果设备列表没有找到打印机，请手机蓝牙先去配对蓝牙打印机
        </Txt>
      </View>
    </Group>
  );
}

/**
 * Only a long press connects. A short tap just changes the background, so brushing a row while
 * scrolling doesn't switch printers.
 */
function DeviceRow({ device, onChoose }: { device: PrinterDevice; onChoose: () => void }) {
  return (
    <Pressable
      role="button"
      aria-label={`设备:${device.name} 长按连接`}
      onLongPress={onChoose}
      style={({ pressed }) => [styles.device, pressed && styles.pressed]}
    >
      <Printer size={20} color={colors.accent} />
      <Txt style={styles.name}>设备:{device.name}</Txt>
      <Txt size={14} color="ink2">
        长按连接
      </Txt>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { gap: space.m, padding: space.l },
  device: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: touch + 4,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
  },
  pressed: { backgroundColor: colors.field },
  name: { flex: 1 },
});
