/*
 * Lists the stock takes with search and a tab for their kind, and leads to creating, editing and
 * deleting them. `RecordList` does the work of the screen: it calls `load` for rows, `facts` for
 * what a card says and `actions` for what a row offers.
 */
import { apiRequest } from '@/core/api';
import { getTypeName, pdTP } from '@/core/dictionaries';
import { openRoute } from '@/core/nav';
import { type RecordFacts, RecordList, type RecordsQuery, type RowTools } from '@/core/records';
import { BottomBar, Button, type StatusKind } from '@/core/ui';
import type { StockTake } from '../../rules/taking/stockTake';
import { kindFact, kindTab } from '../kindTab';
import { deleteAction, takingBehaviour } from './takingLists';

const tabs = [kindTab];

/** By the ids of `pdTP`. */
const states: Readonly<Record<number, StatusKind>> = { 1: 'waiting', 2: 'audit', 5: 'done', 10: 'waiting' };

/**
 * The look of the status comes from `states`: 5 gives 'done', while 0, a missing status or one not
 * in the table gives 'draft'.
 */
const facts = (take: StockTake): RecordFacts => ({
  name: { label: '盘点编号:', value: take.code },
  lines: [
    [{ label: '创建时间：', value: take.createdTime }, kindFact(take.inventoryType)],
    [
      { label: '盘点仓库：', value: take.warehouseName, as: 'word' },
      { label: '仓管：', value: take.warehouseChargerName, as: 'word' },
    ],
    [
      {
        label: '盘点状态：',
        value: getTypeName(pdTP, take.status),
        as: states[take.status ?? 0] ?? 'draft',
      },
      { label: '盘点次数：', value: take.times },
      { label: '盘点结果：', value: take.results?.[0]?.type },
    ],
  ],
  note: { label: '备注：', value: take.note, whole: true },
});

/**
 * Editing is offered only at status 0, deleting at every status. The delete request takes a list
 * of ids, so the single one is wrapped.
 */
const actions = ({ id, code, status }: StockTake, tools: RowTools) => [
  ...(status === 0 ? [{ text: '编辑', run: () => openRoute('编辑盘点记录', { id }) }] : []),
  deleteAction(
    { noun: '盘点记录', name: code, send: () => apiRequest('/inventory/take/stock/del', [id]) },
    tools,
  ),
];

/**
 * Page 1 is asked for every time, so more rows come only through a greater `size`. Of the chosen
 * kinds the first one counts; with none chosen the kind is undefined.
 */
const load = ({ text, size, filters }: RecordsQuery<'盘点类型'>) =>
  apiRequest('/inventory/take/stock/list', {
    startDate: '',
    endDate: '',
    warehouseId: '',
    inventoryType: filters.盘点类型?.[0],
    condition: text,
    currentPage: 1,
    pageSize: size,
  });

export default function StockTakeListScreen() {
  return (
    <RecordList
      placeholder="仓管、盘点编号、盘点责任人"
      event="盘点记录"
      behaviour={takingBehaviour}
      footer={
        <BottomBar>
          <Button title="新增盘点记录" onPress={() => openRoute('编辑盘点记录')} />
        </BottomBar>
      }
      tabs={tabs}
      load={load}
      facts={facts}
      actions={actions}
    />
  );
}
