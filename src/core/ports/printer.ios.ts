import type { PrinterPort } from './printer';

export type { PrinterDevice, PrinterPort } from './printer';

/** iOS opens serial connections to certified accessories alone, which receipt printers are not. */
export const printerPort: PrinterPort = {
  obstacle: '苹果手机不能连接普通蓝牙打印机，请用安卓手机打印',
  askPermission: async () => true,
  isAvailable: async () => false,
  isEnabled: async () => false,
  bondedDevices: async () => [],
};
