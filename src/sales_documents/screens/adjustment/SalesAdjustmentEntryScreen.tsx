import { useRouteParams } from '@/core/nav';
import { SalesAdjustmentEntry } from './SalesAdjustmentEntry';

export default function SalesAdjustmentEntryScreen() {
  const { id = 0 } = useRouteParams<'销售调整单编辑'>();
  // Opened again for another adjustment, the route keeps its screen.
  return <SalesAdjustmentEntry key={id} id={id} />;
}
