import { received } from '@/core/json';
import { useRouteParams } from '@/core/nav';
import { countKinds, FreeCountEntry } from '@/documents';
import { getQdDetail, saveQd } from '@/offline_store';
import { deviceTasks } from './deviceTasks';

/** Counts whatever lies in a warehouse without a network; only goods that are new to the count are asked for with one. */
export default function OfflineFreeCountScreen() {
  const { item } = useRouteParams<'离线清点'>();
  return <FreeCountEntry task={item} keeper={keeper} />;
}

const keeper: Parameters<typeof FreeCountEntry>[0]['keeper'] = {
  kind: countKinds.offlineFree,
  load: ({ id }) => getQdDetail({ id }).then(received),
  save: (_post, counts) => saveQd(counts),
  tasks: deviceTasks,
  onDevice: true,
};
