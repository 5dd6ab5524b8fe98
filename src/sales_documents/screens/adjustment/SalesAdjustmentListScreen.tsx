import { DocumentRecords, useDepartmentTab } from '@/documents';
import { adjustmentRecords } from './adjustmentRecords';

export default function SalesAdjustmentListScreen() {
  return <DocumentRecords {...adjustmentRecords} tabs={[...adjustmentRecords.tabs, ...useDepartmentTab()]} />;
}
