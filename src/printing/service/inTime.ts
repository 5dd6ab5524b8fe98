import { answerWithin } from '@/core/answerWithin';
import type { PrinterDevice } from '@/core/ports';

/** A printer that is off refuses a connection by itself after some seconds, but some phones wait for ever. */
const connectMs = 12_000;
const answerMs = 5_000;
/** Cheap printers take 512 bytes in 600 milliseconds; the slowest get twice the time, and a serial port waits as long again. */
const byteMs = 3.5;

const within = (ms: number, work: Promise<boolean>) => answerWithin(ms, work, false);

/** The same printer with an answer to everything within seconds: what waits for it never waits for ever. */
export function inTime(device: PrinterDevice): PrinterDevice {
  return {
    id: device.id,
    name: device.name,
    isConnected: () => within(answerMs, device.isConnected()),
    async connect() {
      const opening = device.connect();
      const opened = await within(connectMs, opening);
      // A late connection would keep the printer from everybody else.
      if (!opened) void opening.then((late) => late && device.disconnect());
      return opened;
    },
    write: (bytes) => within(answerMs + bytes.length * byteMs, device.write(bytes)),
    disconnect: () => within(answerMs, device.disconnect()),
  };
}
