import { refresh } from '@/core/refresh';
import { ofOneUser, sameUser } from '@/core/storage';
import { createStore, toast } from '@/core/ui';
import { syncCategory } from '@/offline_store';

export interface SyncCategory {
  type: number;
  title: string;
}

/** In the order in which the screen shows them; the service knows which tables belong to a type. */
export const syncCategories: readonly SyncCategory[] = [
  { type: 0, title: '企业配置和账户' },
  { type: 1, title: '客户数据' },
  { type: 2, title: '供货商数据' },
  { type: 3, title: '产品数据' },
  { type: 4, title: '业务员数据' },
  { type: 5, title: '仓库数据' },
  { type: 6, title: '物流数据' },
  { type: 7, title: '盘点任务数据' },
  { type: 8, title: '促销活动' },
  { type: 9, title: '产品价格' },
  { type: 10, title: '拜访数据' },
];

interface Synchronisation {
  /** Type -> how many rows have come of how many, as soon as that is known. */
  running: Readonly<Record<number, { rows: number; total: number }>>;
  /** Type -> why its last run broke off. */
  failed: Readonly<Record<number, string>>;
}

/** Outlives the screen: the user goes on working while the data come. */
export const synchronisation = createStore<Synchronisation>({ running: {}, failed: {} });
ofOneUser(() => synchronisation.set({ running: {}, failed: {} }));

function without(entries: Readonly<Record<number, unknown>>, type: number) {
  return Object.fromEntries(Object.entries(entries).filter(([key]) => Number(key) !== type));
}

function tell(type: number, rows: number, total: number): void {
  const { running, failed } = synchronisation.get();
  synchronisation.set({
    running: { ...running, [type]: { rows, total } },
    failed: without(failed, type) as Synchronisation['failed'],
  });
}

async function run({ type, title }: SyncCategory): Promise<boolean> {
  const isHis = sameUser();
  const { code, msg = '' } = await syncCategory(type, (rows, total) => isHis() && tell(type, rows, total));
  // What is still being written when somebody else signs in ends in his time.
  if (!isHis()) return false;
  const { running, failed } = synchronisation.get();
  synchronisation.set({
    running: without(running, type) as Synchronisation['running'],
    failed: code === 0 ? failed : { ...failed, [type]: msg },
  });
  refresh('数据同步');
  if (code !== 0) toast.info(`${title}同步失败${msg && `：${msg}`}`, 2000);
  return code === 0;
}

/** Brings categories up to date, side by side. One that is on its way already is not begun again. */
export async function synchronise(categories: readonly SyncCategory[]): Promise<void> {
  const { running } = synchronisation.get();
  const wanted = categories.filter(({ type }) => !(type in running));
  for (const { type } of wanted) tell(type, 0, 0);
  const done = await Promise.all(wanted.map(run));
  const { running: left } = synchronisation.get();
  if (done.length > 0 && done.every(Boolean) && Object.keys(left).length === 0)
    toast.success('同步完成！', 1000);
}
