import type { PrinterDevice } from '@/core/ports';
import type { Slice } from '../rules/slices';

/** Why nothing came out of the printer, in words for the user. */
export class PrinterError extends Error {}

const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

/** Sends a ticket and closes the connection, also after a failure: the next print then starts afresh. */
export async function transmit(
  device: PrinterDevice,
  plan: (connected: boolean) => readonly Slice[],
): Promise<void> {
  try {
    const connected = await device.isConnected();
    if (!connected && !(await device.connect())) throw new PrinterError('请确保打印机开机状态！');
    for (const { bytes, pause } of plan(connected)) {
      const pausing = wait(pause);
      if (!(await device.write(bytes))) throw new PrinterError('打印出错!');
      await pausing;
    }
  } finally {
    await device.disconnect();
  }
}
