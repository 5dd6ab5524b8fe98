import type { ApiResult } from '@/core/api';
import type { PurchaseDocument } from '../../rules/document/purchaseDocument';

/** The answer with the stored document as the entry screens hold it. */
export async function openedFrom<Stored>(
  answer: Promise<ApiResult<Stored>>,
  read: (stored: Stored) => PurchaseDocument,
): Promise<ApiResult<PurchaseDocument>> {
  const { code, msg, item } = await answer;
  return code === 0 && item ? { code, item: read(item) } : { code, msg };
}
