import type { PrinterDevice } from '@/core/ports';
import type { Slice } from '../rules/slices';

/** Why nothing came out of the printer, in words for the user. */
export class PrinterError extends Error {}

/** A printer that is off answers a connection attempt by itself, but some phones wait for ever. */
const connectMs = 12_000;
const answerMs = 5_000;

const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

function within(ms: number, work: Promise<boolean>): Promise<boolean> {
  return new Promise((resolve) => {
    const timer = setTimeout(() => resolve(false), ms);
    void work.then((answer) => {
      clearTimeout(timer);
      resolve(answer);
    });
  });
}

export async function connectPrinter(device: PrinterDevice): Promise<boolean> {
  const opening = device.connect();
  const opened = await within(connectMs, opening);
  // A late connection would keep the printer from everybody else.
  if (!opened) void opening.then((open) => open && device.disconnect());
  return opened;
}

/** Sends a ticket and closes the connection, also after a failure: the next print then starts afresh. */
export async function transmit(
  device: PrinterDevice,
  plan: (connected: boolean) => readonly Slice[],
): Promise<void> {
  try {
    const connected = await within(answerMs, device.isConnected());
    if (!connected && !(await connectPrinter(device))) throw new PrinterError('请确保打印机开机状态！');
    for (const { bytes, pause } of plan(connected)) {
      const pausing = wait(pause);
      if (!(await within(answerMs, device.write(bytes)))) throw new PrinterError('打印出错!');
      await pausing;
    }
  } finally {
    await within(answerMs, device.disconnect());
  }
}
