import { apiRequest } from '@/core/api';
import { useRouteParams } from '@/core/nav';
import { countKinds, GoodsCountEntry, taskStates } from '@/documents';
import { myTasks } from './myTasks';

/** Counts the goods of a task. */
export default function StockTakingEntryScreen() {
  const { item } = useRouteParams<'inventoringtask'>();
  return (
    <GoodsCountEntry
      task={item}
      keeper={{
        kind: countKinds.task,
        load: (query) => apiRequest('/inventory/my/task/doing/detail', query),
        // Counts take the place of those that the service has, but a pass must not end twice.
        save: (post, sent) => post('/inventory/my/task/save', sent, sent.status === taskStates.done),
        tasks: myTasks,
      }}
    />
  );
}
