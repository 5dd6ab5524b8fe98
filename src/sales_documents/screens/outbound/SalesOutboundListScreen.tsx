/*
 * Lists outbound and return documents together, with the department hook's tabs after the fixed
 * ones.
 */
import { RecordList } from '@/core/records';
import { useDepartmentTab } from '@/documents';
import { outboundRecords } from './outboundRecords';

export default function SalesOutboundListScreen() {
  return <RecordList {...outboundRecords} tabs={[...outboundRecords.tabs, ...useDepartmentTab()]} />;
}
