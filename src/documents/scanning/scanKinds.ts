import type { ComponentType } from 'react';
import { type ApiResult, apiRequest } from '@/core/api';
import { without } from '@/core/keys';
import { randomString } from '@/core/numbers';
import {
  type GoodsFilter,
  goodsConditionBody,
  readGoodsList,
  readRows,
} from '../goodsLists/goodsListRequest';
import type { GoodsListType } from '../goodsLists/goodsLists';
import { loadGoods } from '../goodsLists/loadGoods';
import type { CountedEntry, CountRecord } from '../rules/datedRows/counting';
import type { Picking, PickingRecord } from '../rules/datedRows/picking';
import type { GoodsLine } from '../rules/lines/goodsLine';
import { type CartLine, type CircleGoods, readCircleGoods } from '../rules/scanning/cartLine';
import { orderSelection, saleSelection } from '../rules/selection/selectionRules';
import { ScanCartLinePanel } from '../scanPanels/ScanCartLinePanel';
import { ScanCircleOrderPanel } from '../scanPanels/ScanCircleOrderPanel';
import { ScanPickingPanel } from '../scanPanels/ScanPickingPanel';
import { ScanSalesQuantityPanel } from '../scanPanels/ScanSalesQuantityPanel';
import { ScanStockQuantityPanel } from '../scanPanels/ScanStockQuantityPanel';
import { ScanStockTakingPanel } from '../scanPanels/ScanStockTakingPanel';
import type { ScanPanelProps } from '../scanPanels/scanPanelProps';

/** Scans that hand over lines for a page of the document. */
export type LineScan = 1 | 2 | 3 | 4 | 5 | 6 | 8 | 10 | 11 | 13 | 14;

/** What a scan hands over, by its type. */
export interface ScanResults extends Record<LineScan, GoodsLine[]> {
  7: CartLine;
  9: Picking;
  12: CountRecord;
}

interface ScanRows extends Record<LineScan, GoodsLine> {
  7: CircleGoods;
  9: PickingRecord;
  12: CountedEntry;
}

export type ScanType = keyof ScanResults;

/** What the calling document narrows the search by. */
export interface ScanFilter extends GoodsFilter {
  /** The out-bound document that is picked for. */
  businessId?: number;
  /** The stock-taking task. */
  id?: number;
}

interface PanelProps<Row, Result> extends ScanPanelProps<Row, Result> {
  showPrice?: boolean;
  supplierId?: number;
}

export interface ScanKind<Row, Result> {
  title: string;
  find: (barcode: string, filter: ScanFilter) => Promise<ApiResult<Row[]>>;
  prepare?: (row: Row) => Row;
  /** All rows stand for one goods and go to the panel together, even none. */
  together?: true;
  Panel: ComponentType<PanelProps<Row, Result>>;
}

/** What was found, without its pictures. */
const found = <Row extends object>(reply: ApiResult<unknown>, rows: readonly Row[]): ApiResult<Row[]> => ({
  ...reply,
  item: rows.map((row) => without(row, ['url', 'imgUrl']) as Row),
});

const query = (barcode: string) => ({ text: barcode, page: 1, size: 10, categoryId: null });

function listed(type: GoodsListType): ScanKind<GoodsLine, GoodsLine[]>['find'] {
  return async (barcode, filter) => {
    const reply = await loadGoods(apiRequest, type, query(barcode), filter);
    return found(reply, readGoodsList(reply.item).rows);
  };
}

function sale(title: string, type: GoodsListType): ScanKind<GoodsLine, GoodsLine[]> {
  return { title, find: listed(type), prepare: saleSelection.newLine, Panel: ScanSalesQuantityPanel };
}

function stock(title: string, type: GoodsListType): ScanKind<GoodsLine, GoodsLine[]> {
  return { title, find: listed(type), Panel: ScanStockQuantityPanel };
}

export const scanKinds: { [Type in ScanType]: ScanKind<ScanRows[Type], ScanResults[Type]> } = {
  1: sale('销售', 2),
  2: sale('销售退货', 16),
  3: sale('销售赠品', 2),
  4: stock('采购', 1),
  5: stock('采购退货', 15),
  6: stock('采购赠品', 1),
  7: {
    title: '报货',
    find: async (barcode, filter) => {
      const asked = goodsConditionBody(query(barcode), filter);
      const reply = await apiRequest('/business/circle/purchase/goods/list', asked);
      return found(reply, readGoodsList(reply.item).rows);
    },
    prepare: readCircleGoods,
    Panel: ScanCartLinePanel,
  },
  8: {
    title: '报货',
    find: listed(20),
    prepare: (row) => orderSelection.newLine(readCircleGoods(row)),
    Panel: ScanCircleOrderPanel,
  },
  9: {
    title: '拣货',
    find: async (barcode, filter) => {
      const reply = await apiRequest('/inventory/outbound/sale/ex/detail/byBarcode', { barcode, ...filter });
      return found(reply, readRows(reply.item).rows);
    },
    Panel: ScanPickingPanel,
  },
  10: sale('调整单', 16),
  11: stock('一般入库', 3),
  12: {
    title: '盘点',
    find: async (barcode, filter) => {
      const reply = await apiRequest('/inventory/my/task/doing/detail/byBarcode', { barcode, ...filter });
      return { ...reply, item: reply.item?.items };
    },
    prepare: (entry) => ({ ...entry, key: String(entry.id || randomString(30)) }),
    together: true,
    Panel: ScanStockTakingPanel,
  },
  13: stock('清点', 17),
  14: stock('批量采购', 10),
};
