import { apiRequest } from '@/core/api';
import { useRouteParams } from '@/core/nav';
import { StoredDetail } from '@/documents';
import { returnSections } from './returnSections';

const load = (id: number) => apiRequest('/business/sale/back/detail', { businessId: id });

export default function SalesReturnDetailScreen() {
  const { id } = useRouteParams<'销售退货单详情'>();
  return <StoredDetail id={id} load={load} sections={returnSections} share="picture" />;
}
