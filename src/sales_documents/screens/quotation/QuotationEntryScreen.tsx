/*
 * Opens the quotation form, reading a missing route id as 0.
 */
import { useRouteParams } from '@/core/nav';
import { QuotationEntry } from './QuotationEntry';

export default function QuotationEntryScreen() {
  const { id = 0 } = useRouteParams<'新增报价单'>();
  return <QuotationEntry id={id} />;
}
