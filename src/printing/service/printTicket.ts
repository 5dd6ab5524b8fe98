import { printerStorageName } from '@/core/constants';
import { printerPort } from '@/core/ports';
import { storage } from '@/core/storage';
import { alertBox } from '@/core/ui';
import { printLargeData } from './printerService';

export type Tickets = typeof import('./tickets');

/** The tickets' texts and the printer's characters load with the first print. They must stay behind this one import. */
export const loadTickets = (): Promise<Tickets> => import('./tickets');

/**
 * Prints a ticket, or shows it with the reason where this device has no printer; true once the printer has taken it.
 *
 *   await printTicket(({ printSaleOrder }) => printSaleOrder(record))
 */
export async function printTicket(
  build: (tickets: Tickets) => Uint8Array<ArrayBuffer>,
  send = printLargeData,
): Promise<boolean> {
  try {
    const tickets = await loadTickets();
    const bytes = build(tickets);
    const chosen = await storage.get(printerStorageName);
    const missing = printerPort.obstacle || (chosen ? '' : '请先选择蓝牙打印机');
    if (!missing) return await send(bytes);
    tickets.showTicket(bytes, missing);
  } catch (error) {
    console.warn('ticket', error);
    alertBox({ title: '打印出错!' });
  }
  return false;
}
