import { apiRequest } from '@/core/api';
import { useRouteParams } from '@/core/nav';
import { countKinds, FreeCountEntry, taskStates } from '@/documents';
import { myTasks } from './myTasks';

/** Counts whatever lies in the warehouse of a task. */
export default function StockCountingScreen() {
  const { item } = useRouteParams<'清点'>();
  return (
    <FreeCountEntry
      task={item}
      keeper={{
        kind: countKinds.free,
        load: (query) => apiRequest('/inventory/my/task/doing/detail2', query),
        // Counts take the place of those that the service has, but a pass must not end twice.
        save: (post, sent) => post('/inventory/my/task/save2', sent, sent.status === taskStates.done),
        tasks: myTasks,
      }}
    />
  );
}
