import { type SerialPort, serial } from './webSerial';

/** A printer that the device knows. Nothing here rejects: false tells that it did not work. */
export interface PrinterDevice {
  id: string;
  /** Also what the settings remember a printer by. */
  name: string;
  isConnected(): Promise<boolean>;
  connect(): Promise<boolean>;
  write(bytes: Uint8Array<ArrayBuffer>): Promise<boolean>;
  disconnect(): Promise<boolean>;
}

export interface PrinterPort {
  /** Why this device can never reach a printer; empty when it can. */
  obstacle: string;
  /** Asks the user when he has not answered yet. */
  askPermission(): Promise<boolean>;
  isAvailable(): Promise<boolean>;
  isEnabled(): Promise<boolean>;
  bondedDevices(): Promise<PrinterDevice[]>;
  /** Lets the user add a printer from a list of the system; a phone pairs printers in its own settings instead. */
  addDevice?(): Promise<void>;
}

/** Slow enough for every printer; a Bluetooth connection ignores it. */
const baudRate = 9600;

/** The device takes bytes at once, sends them one by one, and forgets the rest when the port closes. */
const sent = (bytes: Uint8Array) =>
  new Promise((resolve) => setTimeout(resolve, 50 + (bytes.length * 10_000) / baudRate));

function answered(work: Promise<unknown>): Promise<boolean> {
  return work.then(
    () => true,
    (error) => {
      console.warn('printer', error);
      return false;
    },
  );
}

function nameOf({ usbVendorId, usbProductId, bluetoothServiceClassId }: ReturnType<SerialPort['getInfo']>) {
  if (bluetoothServiceClassId) return '蓝牙打印机';
  if (!usbVendorId) return '串口打印机';
  const ids = [usbVendorId, usbProductId ?? 0].map((id) => id.toString(16).padStart(4, '0'));
  return `USB打印机 ${ids.join(':')}`;
}

function serialPrinter(port: SerialPort, index: number): PrinterDevice {
  let writer: WritableStreamDefaultWriter<Uint8Array> | undefined;
  const write = async (bytes: Uint8Array) => {
    writer = port.writable?.getWriter();
    if (!writer) throw new Error('closed');
    try {
      await writer.write(bytes);
      await sent(bytes);
    } finally {
      writer.releaseLock();
      writer = undefined;
    }
  };
  const close = async () => {
    // A port with an unfinished write does not close.
    await writer?.abort();
    await port.close();
  };
  return {
    id: String(index),
    name: nameOf(port.getInfo()),
    isConnected: async () => !!port.writable,
    connect: () => answered(port.open({ baudRate })),
    write: (bytes) => answered(write(bytes)),
    disconnect: () => answered(close()),
  };
}

/** The browser reaches paired and plugged-in printers over Web Serial, where it has it. */
export const printerPort: PrinterPort = {
  obstacle: serial ? '' : '此浏览器不能连接打印机，请用电脑上的Chrome或Edge浏览器，或安卓手机打印',
  askPermission: async () => true,
  isAvailable: async () => !!serial,
  isEnabled: async () => !!serial,
  bondedDevices: async () => ((await serial?.getPorts()) ?? []).map(serialPrinter),
  async addDevice() {
    // Rejects when the user closes the browser's list without a choice.
    await serial?.requestPort().catch(() => undefined);
  },
};
