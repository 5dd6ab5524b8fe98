import { DocumentRecords, useDepartmentTab } from '@/documents';
import { returnRecords } from './returnRecords';

export default function SalesReturnListScreen() {
  return <DocumentRecords {...returnRecords} tabs={[...returnRecords.tabs, ...useDepartmentTab()]} />;
}
