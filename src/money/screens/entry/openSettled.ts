/*
 * Opens the detail screen of a settled document, or tells the user that there is none to open.
 */
import { openRoute } from '@/core/nav';
import { toast } from '@/core/ui';
import { documentKind, keyOf, type Side } from '../../rules/documentKinds';
import type { SettlementLine } from '../../rules/settlementLine';

export function openSettled(side: Side, line: SettlementLine): void {
  // An unknown kind and a kind without a detail route both give undefined here, and so end in the
  // toast.
  const detail = documentKind(side, line)?.detail;
  if (detail) openRoute(detail, { id: line.businessId });
  else toast.fail(keyOf(line) === '10/6' ? '原材料入库单详情请去PC查看' : '没有此单据详情信息!', 1000);
}
