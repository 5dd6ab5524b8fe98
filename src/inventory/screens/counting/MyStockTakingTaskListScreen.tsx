import { apiRequest } from '@/core/api';
import { pageSizeNum } from '@/core/constants';
import { openRoute } from '@/core/nav';
import { stateOrAllTab, type TitleOf } from '@/core/pickers';
import { type RecordFacts, RecordList, type RecordsQuery } from '@/core/records';
import { type StatusKind, toast } from '@/core/ui';
import { freeCount, type StockTakingTask, taskStates } from '@/documents';
import { kindFact, kindTab } from '../kindTab';

const tabs = [
  kindTab,
  {
    ...stateOrAllTab('任务状态', [
      { id: '1', name: '设置中' },
      { id: '2', name: '盘点中' },
      { id: '3', name: '盘点完成' },
    ]),
    clear: false,
    unset: true,
  },
] as const;

const states: Readonly<Record<number, [text: string, as: StatusKind]>> = {
  1: ['设置中', 'waiting'],
  2: ['盘点中', 'audit'],
  3: ['盘点完成', 'done'],
};

function facts(task: StockTakingTask): RecordFacts {
  const [state, as] = states[task.status ?? 0] ?? ['草稿', 'draft'];
  return {
    name: { label: '盘点单元:', value: task.inventoryUnitName },
    lines: [
      [{ label: '盘点编号:', value: task.code }, kindFact(task.inventoryType)],
      [
        { label: '时间:', value: task.createdTime },
        { label: '盘点仓库:', value: task.warehouseName, as: 'word' },
      ],
      [
        { label: '状态:', value: state, as },
        { label: '盘点次数:', value: task.times, as: 'number' },
        { label: '责任人:', value: task.chargerName, as: 'word' },
      ],
    ],
  };
}

const load = ({ size, filters }: RecordsQuery<TitleOf<typeof tabs>>) =>
  apiRequest('/inventory/my/task/list', {
    warehouseId: null,
    startDate: null,
    endDate: null,
    currentPage: 1,
    pageSize: size,
    status: filters.任务状态?.[0],
    inventoryType: filters.盘点类型?.[0],
  });

function open(task: StockTakingTask): void {
  if ((task.status ?? 0) <= taskStates.beingSetUp) toast.info('当前盘点任务未启动，请去电脑端开启盘点');
  else openRoute(task.inventoryType === freeCount ? '清点' : 'inventoringtask', { item: task });
}

const behaviour = { start: pageSizeNum, refused: { show: 'alert' } } as const;

export default function MyStockTakingTaskListScreen() {
  return (
    <RecordList
      event="盘点任务列表"
      onOpen={open}
      tabs={tabs}
      behaviour={behaviour}
      load={load}
      facts={facts}
    />
  );
}
