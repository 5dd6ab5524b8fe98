import { getGoodsKey } from '@/core/keys';
import { toFixed } from '@/core/numbers';
import { saleAmount } from '../amounts/sumLines';
import type { SaleDocument, SaleLines } from './saleDocument';

/** What each sold and returned line is worth, and which promotion it stands under. */
export function worthOf({ sales, returns }: Pick<SaleLines, 'sales' | 'returns'>): string {
  return [...sales, ...returns].map((line) => `${getGoodsKey(line)}=${toFixed(saleAmount(line), 6)}`).join();
}

/** Whether a stored document's lines are still worth, for its own customer, what they were when it was opened. */
export function isUntouched(document: SaleDocument): boolean {
  const { stored, customerId } = document;
  return stored?.header.merchantId === customerId && stored.worth === worthOf(document);
}
