import { apiRequest } from '@/core/api';
import { useRouteParams } from '@/core/nav';
import { countKinds, endsPass, GoodsCountEntry } from '@/documents';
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
        save: (post, sent) => post('/inventory/my/task/save', sent, endsPass(sent)),
        tasks: myTasks,
      }}
    />
  );
}
