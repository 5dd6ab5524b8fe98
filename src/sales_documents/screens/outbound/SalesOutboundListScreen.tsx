import { DocumentRecords, useDepartmentTab } from '@/documents';
import { outboundRecords } from './outboundRecords';

export default function SalesOutboundListScreen() {
  return <DocumentRecords {...outboundRecords} tabs={[...outboundRecords.tabs, ...useDepartmentTab()]} />;
}
