import type { DocumentKind } from '../types';
import { inventoryKinds } from './inventory';
import { moneyKinds } from './money';
import { purchaseKinds } from './purchase';
import { salesKinds } from './sales';

/** Every area keeps its kinds in a file of its own. */
const all = { ...salesKinds, ...purchaseKinds, ...inventoryKinds, ...moneyKinds };

export type KindName = keyof typeof all;

export const kinds: Record<KindName, DocumentKind> = all;

export const kindOf = ({ kind }: { kind: string }): DocumentKind => kinds[kind as KindName];

const postedStates = (document: { kind: string }) => kindOf(document).posted ?? [4];

/** Whether a document in its state moves stock and money. */
export const isPosted = (document: { kind: string; status: number }) =>
  postedStates(document).includes(document.status);

/** Whether a document has come to its last state and stays as it is. */
export const isFinal = (document: { kind: string; status: number }) =>
  postedStates(document).at(-1) === document.status;

/** Whose side a document or the goods document that follows it bills. */
export function partnerOf(document: { kind: string }): 'customer' | 'supplier' | undefined {
  const { bills, becomes } = kindOf(document);
  return becomes ? partnerOf(becomes) : bills?.partner;
}
