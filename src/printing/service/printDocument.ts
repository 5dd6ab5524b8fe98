import type { ApiResult } from '@/core/api';
import { ticketHeadsKnown } from '@/core/company';
import { getLoginState } from '@/core/login';
import { toast } from '@/core/ui';
import { loadTickets, printTicket, type Tickets } from './printTicket';

interface PrintJob<Document> {
  /** The document as its ticket needs it. Nothing is printed, and nothing said, when the service refuses it. */
  fetch: () => Promise<ApiResult<Document>>;
  /** What this kind of document adds before it is printed. */
  complete?: (document: Document) => Document;
  ticket: (tickets: Tickets) => (document: Document) => Uint8Array<ArrayBuffer>;
  send?: Parameters<typeof printTicket>[1];
  /** Tells the service of the print, once the printer has taken the ticket. */
  count?: () => unknown;
  /** Where the service counts tickets, not papers: tells it at once, whatever becomes of the ticket. */
  handedOver?: () => unknown;
}

/** Fetches a stored document, prints its ticket and counts the print. */
export async function printDocument<Document extends { companyName?: string | null }>({
  fetch,
  complete = (document) => document,
  ticket,
  send,
  count,
  handedOver,
}: PrintJob<Document>): Promise<void> {
  // The ticket's code comes beside the document; without it, the printing itself says what is wrong.
  loadTickets().catch(() => undefined);
  const fetched = toast.loading();
  // Right after a start the ticket would name the company where its department belongs.
  const [{ code, item }] = await Promise.all([fetch(), ticketHeadsKnown()]);
  fetched();
  if (code !== 0) return;
  const companyName = item?.companyName || getLoginState().login.companyName;
  const document = complete({ ...item, companyName } as Document);
  void printTicket((tickets) => ticket(tickets)(document), send).then((printed) => {
    if (printed) count?.();
  });
  handedOver?.();
}
