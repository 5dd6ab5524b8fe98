/*
 * Lists the stored adjustments, with whatever tabs the department hook returns placed after the
 * fixed ones.
 */
import { RecordList } from '@/core/records';
import { useDepartmentTab } from '@/documents';
import { adjustmentRecords } from './adjustmentRecords';

export default function SalesAdjustmentListScreen() {
  return <RecordList {...adjustmentRecords} tabs={[...adjustmentRecords.tabs, ...useDepartmentTab()]} />;
}
