import type { CardFact } from '@/core/records';
import type { StatusKind } from '@/core/ui';

/** By the state's number: draft, to be confirmed, waiting for the goods, for audit, audited. */
const kinds: readonly StatusKind[] = ['draft', 'waiting', 'waiting', 'audit', 'done'];

/** What lists of sales orders and out-bound documents call the states. */
export const outboundStates = ['草稿', '待确认', '待出库', '待审核', '已审核'] as const;

/** The state of a document on its card, under the name that the list has for it. */
export function statusFact(
  status: number | undefined,
  name: string | undefined,
  label = '单据状态：',
): CardFact {
  return { label, value: name, as: kinds[status ?? 0] ?? 'draft' };
}
