import type { ApiResult } from '@/core/api';
import { toast } from '@/core/ui';
import { printTicket, type Tickets } from '@/printing';

/** Prints a document of this device, or says why it can't be read. */
export async function printStored<Document>(
  detail: Promise<ApiResult<object>>,
  ticket: (tickets: Tickets) => (document: Document) => Uint8Array<ArrayBuffer>,
): Promise<void> {
  const { code, msg, item } = await detail;
  if (code !== 0 || !item) toast.fail(msg || '详情获取出错！', 2000);
  // A row's type says of every column that it may be null; these were written with the document.
  else await printTicket((tickets) => ticket(tickets)(item as Document));
}
