import { replaceRoute } from '@/core/nav';

/** Where a task that was counted waits for its upload. */
export const deviceTasks = { event: '离线盘点任务', open: () => replaceRoute('离线盘点任务') } as const;
