import { useRouteParams } from '@/core/nav';
import { QuotationEntry } from './QuotationEntry';

export default function QuotationEntryScreen() {
  const { id = 0 } = useRouteParams<'新增报价单'>();
  // Opened again for another quotation, the route keeps its screen.
  return <QuotationEntry key={id} id={id} />;
}
