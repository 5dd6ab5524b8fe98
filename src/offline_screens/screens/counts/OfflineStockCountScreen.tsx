import { received } from '@/core/json';
import { useRouteParams } from '@/core/nav';
import { countKinds, GoodsCountEntry } from '@/documents';
import { getPdDetail, savePd } from '@/offline_store';
import { uncountedFirst } from '../../rules/uncountedFirst';
import { deviceTasks } from './deviceTasks';

/** Counts the goods of a task without a network. */
export default function OfflineStockCountScreen() {
  const { item } = useRouteParams<'离线盘点'>();
  return <GoodsCountEntry task={item} keeper={keeper} />;
}

const keeper: Parameters<typeof GoodsCountEntry>[0]['keeper'] = {
  kind: countKinds.offlineTask,
  load: async ({ id }) => {
    const { item, ...result } = received(await getPdDetail({ id }));
    return { ...result, item: item && { ...item, items: uncountedFirst(item.items) } };
  },
  save: (_post, counts) => savePd(counts),
  tasks: deviceTasks,
  onDevice: true,
};
