/*
 * Opens the statement form on the sales side with the route's id, or a new statement without one.
 */
import { useRouteParams } from '@/core/nav';
import { StatementEntry } from './StatementEntry';

export default function SalesStatementEntryScreen() {
  const { id } = useRouteParams<'新增销售对账单'>();
  return <StatementEntry side="sales" id={id} />;
}
