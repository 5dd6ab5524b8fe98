import { useRouteParams } from '@/core/nav';
import { SalesReturnEntry } from './SalesReturnEntry';

export default function SalesReturnEntryScreen() {
  const { id = 0, copy = false } = useRouteParams<'修改销售退货单'>();
  // Opened again for another return, the route keeps its screen.
  return <SalesReturnEntry key={`${id}-${copy}`} id={id} copied={copy} />;
}
