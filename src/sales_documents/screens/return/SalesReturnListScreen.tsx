import { RecordList } from '@/core/records';
import { useDepartmentTab } from '@/documents';
import { returnRecords } from './returnRecords';

export default function SalesReturnListScreen() {
  return <RecordList {...returnRecords} tabs={[...returnRecords.tabs, ...useDepartmentTab()]} />;
}
