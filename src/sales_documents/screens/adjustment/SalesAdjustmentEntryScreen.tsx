/*
 * Opens the adjustment form for the route's id, or for a new document without one.
 */
import { useRouteParams } from '@/core/nav';
import { SalesAdjustmentEntry } from './SalesAdjustmentEntry';

export default function SalesAdjustmentEntryScreen() {
  const { id = 0 } = useRouteParams<'销售调整单编辑'>();
  return <SalesAdjustmentEntry id={id} />;
}
