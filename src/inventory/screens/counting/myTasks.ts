import { replaceRoute } from '@/core/nav';

/** Where a task that was counted shows as done. */
export const myTasks = { event: '盘点任务列表', open: () => replaceRoute('myinventorytasks') } as const;
