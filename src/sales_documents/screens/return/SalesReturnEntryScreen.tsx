import { useRouteParams } from '@/core/nav';
import { SalesReturnEntry } from './SalesReturnEntry';

export default function SalesReturnEntryScreen() {
  const { id = 0, copy = false } = useRouteParams<'修改销售退货单'>();
  return <SalesReturnEntry id={id} copied={copy} />;
}
