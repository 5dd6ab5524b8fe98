import { useRouteParams } from '@/core/nav';
import { StatementDetail } from './StatementDetail';

export default function PurchaseStatementDetailScreen() {
  const { id } = useRouteParams<'采购对账单详情'>();
  return <StatementDetail side="purchase" id={id} />;
}
