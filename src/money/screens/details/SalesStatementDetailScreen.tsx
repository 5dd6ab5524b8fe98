import { useRouteParams } from '@/core/nav';
import { StatementDetail } from './StatementDetail';

export default function SalesStatementDetailScreen() {
  const { id } = useRouteParams<'销售对账单详情'>();
  return <StatementDetail side="sales" id={id} />;
}
