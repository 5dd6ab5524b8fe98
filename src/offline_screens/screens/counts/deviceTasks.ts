import { replaceRoute } from '@/core/nav';

const route = '离线盘点任务';

/** Where a task that was counted waits for its upload. A client that was closed over a count opens there again. */
export const deviceTasks = { event: route, open: () => replaceRoute(route), back: route } as const;
