/*
 * Lists the stock-taking units by name, with their product counts, and leads to creating, editing
 * and deleting them. `RecordList` calls `load`, `facts` and `actions` as it needs them. The button
 * for a new unit opens the same screen as editing does, with id 0.
 */
import { apiRequest } from '@/core/api';
import { openEnded } from '@/core/lists';
import { openRoute } from '@/core/nav';
import { type RecordFacts, RecordList, type RecordsQuery, type RowTools } from '@/core/records';
import { BottomBar, Button } from '@/core/ui';
import type { StockTakingUnit } from '../../rules/taking/unit';
import { deleteAction, takingBehaviour } from './takingLists';

const facts = (unit: StockTakingUnit): RecordFacts => ({
  name: { label: '', value: unit.name },
  lines: [
    [
      { label: '仓库：', value: unit.warehouseName, as: 'word' },
      { label: '产品数量：', value: unit.goodsNumber, as: 'number' },
    ],
    [{ label: '零库存数量：', value: unit.stockNumber, as: 'number' }],
  ],
  note: { label: '备注：', value: unit.note },
});

/**
 * Both actions are there for every unit, whatever its state.
 */
const actions = ({ id, name }: StockTakingUnit, tools: RowTools) => [
  { text: '编辑', run: () => openRoute('编辑盘点单元', { id }) },
  deleteAction({ noun: '盘点单元', name, send: () => apiRequest('/inventory/unit/del', { id }) }, tools),
];

/**
 * The page stays at 1 and the size grows instead. `openEnded` gets that size together with the
 * answer, so both must come from the same request.
 */
const load = async ({ text, size }: RecordsQuery) =>
  openEnded(
    await apiRequest('/inventory/unit/list', {
      currentPage: 1,
      pageSize: size,
      warehouseId: '',
      condition: text,
    }),
    size,
  );

export default function StockTakingUnitListScreen() {
  return (
    <RecordList<StockTakingUnit>
      placeholder="盘点单元名称"
      event="盘点单元"
      behaviour={takingBehaviour}
      title={({ name }) => name}
      footer={
        <BottomBar>
          <Button title="新增盘点单元" onPress={() => openRoute('编辑盘点单元', { id: 0 })} />
        </BottomBar>
      }
      load={load}
      facts={facts}
      actions={actions}
    />
  );
}
