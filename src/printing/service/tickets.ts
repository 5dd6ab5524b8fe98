import { busiConfigs } from '@/core/company';
import { formatNow } from '@/core/dates';
import { getPrintLineWidth, getPrintSaleNumShow } from '@/core/storage';
import { buildTestTicket } from '../rules/tickets/buildTestTicket';
import { buildTicket, type TicketKind } from '../rules/tickets/buildTicket';
import {
  offlinePurchase,
  offlinePurchaseReturn,
  offlineSaleOrder,
  offlineSaleReturn,
} from '../rules/tickets/offlineTickets';
import { saleAdjustment, saleOrder, saleOut, saleReturn } from '../rules/tickets/saleTickets';
import { purchase, purchaseInbound, purchaseReturn, transfer } from '../rules/tickets/stockTickets';

/** Fits a ticket to the paper, the user's and the company's settings of the moment it is printed. */
function ticket<Document, Line extends { gift?: number | null }>(kind: TicketKind<Document, Line>) {
  return (record: Document): Uint8Array<ArrayBuffer> =>
    buildTicket(kind, record, {
      width: getPrintLineWidth(),
      saleNumberMode: getPrintSaleNumShow(),
      printedAt: formatNow('yyyy-MM-dd hh:mm:ss'),
      company: busiConfigs() ?? {},
    });
}

export const printSaleOrder = ticket(saleOrder);
export const printSaleOutOrder = ticket(saleOut);
export const printSaleReturn = ticket(saleReturn);
export const PrintSaleAdjustment = ticket(saleAdjustment);
export const printProcurement = ticket(purchase);
/** A purchase return, whatever its name says. */
export const printPurchaseReceipt = ticket(purchaseReturn);
/** A purchase in-bound document. */
export const printOutBoundOrder = ticket(purchaseInbound);
export const transferOrder = ticket(transfer);
export const printOfflineSaleOrder = ticket(offlineSaleOrder);
export const printOfflineSaleReturn = ticket(offlineSaleReturn);
export const printOfflineProcurement = ticket(offlinePurchase);
export const printOfflinePurchaseReceipt = ticket(offlinePurchaseReturn);

/** With free paper under its last line, or none when the printer is to stop there. */
export function printTest({ fed }: { fed: boolean }): Uint8Array<ArrayBuffer> {
  const builder = buildTestTicket(getPrintLineWidth());
  return (fed ? builder.lineFeed() : builder).buffer();
}

export { showTicket } from '../screens/showTicket';
