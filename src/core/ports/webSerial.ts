/** The part of the browser's Web Serial interface that a printer needs; TypeScript does not describe it yet. */
export interface SerialPort {
  /** Null while the port is closed. */
  readonly writable: WritableStream<Uint8Array> | null;
  getInfo(): { usbVendorId?: number; usbProductId?: number; bluetoothServiceClassId?: number | string };
  open(options: { baudRate: number }): Promise<void>;
  close(): Promise<void>;
}

interface Serial {
  /** The ports that the user gave to this site before. */
  getPorts(): Promise<SerialPort[]>;
  /** Shows the browser's own list; only right after a tap. */
  requestPort(): Promise<SerialPort>;
}

/** Only some browsers have it, and only for pages from a secure address. */
export const serial = (globalThis.navigator as { serial?: Serial } | undefined)?.serial;
