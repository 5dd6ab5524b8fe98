/*
 * Opens the statement form on the purchase side with the route's id, or a new statement without
 * one.
 */
import { useRouteParams } from '@/core/nav';
import { StatementEntry } from './StatementEntry';

export default function PurchaseStatementEntryScreen() {
  const { id } = useRouteParams<'新增采购对账单'>();
  return <StatementEntry side="purchase" id={id} />;
}
