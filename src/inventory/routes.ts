import { defineRoutes } from '@/core/nav';
import type { StockTakingTask } from '@/documents/rules';
import type { PendingOutboundDocument } from './rules/picking/pickingGoods';

declare module '@/core/refresh' {
  interface RefreshNames {
    盘点任务列表: true;
    待出库列表: true;
  }
}

declare module '@/core/nav' {
  interface RouteParams {
    新增调拨: { id: number } | undefined;
    新增出库: { id: number } | undefined;
    新增入库: { id: number } | undefined;
    调拨单列表: undefined;
    调拨单详情: { id: number };
    入库单列表: undefined;
    入库单详情: { id: number };
    出库单列表: undefined;
    出库单详情: { id: number };
    库存查看: undefined;
    盘点单元: undefined;
    /** A new unit has the id 0. */
    编辑盘点单元: { id: number } | undefined;
    盘点记录: undefined;
    编辑盘点记录: { id: number } | undefined;
    myinventorytasks: undefined;
    inventoringtask: { item: StockTakingTask };
    清点: { item: StockTakingTask };
    出库: undefined;
    拣货: Pick<PendingOutboundDocument, 'id' | 'code' | 'merchantName' | 'createdTime' | 'exSize'> &
      Partial<Record<'index' | 'renumber', PendingOutboundDocument['reservedNumber1']>>;
  }
}

export const inventoryRoutes = defineRoutes([
  { name: '调拨单列表', screen: () => import('./screens/lists/TransferOrderListScreen') },
  { name: '调拨单详情', screen: () => import('./screens/details/TransferOrderDetailScreen') },
  { name: '入库单列表', screen: () => import('./screens/lists/InboundDocumentListScreen') },
  { name: '入库单详情', screen: () => import('./screens/details/InboundDocumentDetailScreen') },
  { name: '出库单列表', screen: () => import('./screens/lists/OutboundDocumentListScreen') },
  { name: '出库单详情', screen: () => import('./screens/details/OutboundDocumentDetailScreen') },
  { name: '新增调拨', screen: () => import('./screens/entry/TransferOrderEntryScreen') },
  { name: '新增出库', screen: () => import('./screens/entry/OutboundDocumentEntryScreen') },
  { name: '新增入库', screen: () => import('./screens/entry/InboundDocumentEntryScreen') },
  { name: '库存查看', screen: () => import('./screens/stock/StockInquiryScreen') },
  { name: '盘点单元', screen: () => import('./screens/taking/StockTakingUnitListScreen') },
  { name: '编辑盘点单元', screen: () => import('./screens/taking/StockTakingUnitEditScreen') },
  { name: '盘点记录', screen: () => import('./screens/taking/StockTakeListScreen') },
  { name: '编辑盘点记录', screen: () => import('./screens/taking/StockTakeEditScreen') },
  {
    name: 'myinventorytasks',
    title: '盘点任务列表',
    screen: () => import('./screens/counting/MyStockTakingTaskListScreen'),
  },
  {
    name: 'inventoringtask',
    title: '盘点',
    screen: () => import('./screens/counting/StockTakingEntryScreen'),
  },
  { name: '出库', title: '待出库列表', screen: () => import('./screens/picking/PendingOutboundListScreen') },
  { name: '拣货', screen: () => import('./screens/picking/OutboundPickingScreen') },
  { name: '清点', screen: () => import('./screens/counting/StockCountingScreen') },
]);
