import { apiRequest } from '@/core/api';
import { useRouteParams } from '@/core/nav';
import { countKinds, endsPass, FreeCountEntry } from '@/documents';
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
        save: (post, sent) => post('/inventory/my/task/save2', sent, endsPass(sent)),
        tasks: myTasks,
      }}
    />
  );
}
