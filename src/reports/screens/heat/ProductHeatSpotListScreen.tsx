import { useState } from 'react';
import { apiRequest } from '@/core/api';
import { openRoute } from '@/core/nav';
import { stateTab, type TitleOf } from '@/core/pickers';
import {
  type RecordAction,
  RecordList,
  type RecordsQuery,
  type RowTools,
  removeDocument,
} from '@/core/records';
import { confirm } from '@/core/ui';
import { categoryTab, supplierTab } from '@/documents';
import type { ProductHeatSpot } from '../../contract';
import { HeatSpotSheet } from './HeatSpotSheet';
import { heatSpotFacts } from './heatSpotFacts';

const tabs = [
  stateTab('上架状态', [
    { id: 1, name: '上架' },
    { id: 0, name: '下架' },
  ]),
  categoryTab,
  supplierTab,
  stateTab('状态', [
    { id: 1, name: '有效' },
    { id: 0, name: '无效' },
  ]),
];

const load = ({ text, size, filters }: RecordsQuery<TitleOf<typeof tabs>>) =>
  apiRequest('/product/hot/spot/list', {
    brand: null,
    categoryId: filters.类别?.[0],
    currentPage: 1,
    kw: text,
    pageSize: size,
    supplierId: filters.供货商?.[0],
    valid: filters.状态?.[0]?.toString(),
    online: filters.上架状态?.[0]?.toString(),
  });

async function reset({ spotId }: ProductHeatSpot, { reload }: RowTools): Promise<void> {
  if (!(await confirm({ title: '重置确认', text: '确定重置热点地图吗？' }))) return;
  const send = () => apiRequest('/product/hot/spot/generate/reset', spotId);
  if (await removeDocument(send, { done: () => {} })) reload();
}

/** The company's goods, and where each of them sells. */
export default function ProductHeatSpotListScreen() {
  const [creating, setCreating] = useState<{ spot: ProductHeatSpot; reload: () => void }>();
  const actions = (spot: ProductHeatSpot, tools: RowTools): RecordAction[] =>
    spot.startTime
      ? [
          { text: '重置热点地图', run: () => reset(spot, tools) },
          { text: '查看热点地图', run: () => openRoute('产品热点地图', spot) },
        ]
      : [{ text: '创建热点地图', run: () => setCreating({ spot, reload: tools.reload }) }];
  return (
    <>
      <RecordList
        placeholder="品名/条码/品牌"
        tabs={tabs}
        freshFilter
        behaviour={{ refused: { rows: 'clear', show: 'none' } }}
        load={load}
        keyOf={({ goodsId }) => String(goodsId)}
        facts={heatSpotFacts}
        title={({ goodsName }) => goodsName}
        actions={actions}
      />
      {creating && (
        <HeatSpotSheet
          spot={creating.spot}
          onCreated={creating.reload}
          onClose={() => setCreating(undefined)}
        />
      )}
    </>
  );
}
