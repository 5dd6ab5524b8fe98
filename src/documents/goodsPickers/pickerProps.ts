import type { GoodsFilter } from '../goodsLists/goodsListRequest';
import type { GoodsListType } from '../goodsLists/goodsLists';
import type { GoodsLine, SaleLine, StockLine } from '../rules/lines/goodsLine';

/** A picker is the whole content of a pop-up that its caller shows and hides. */
interface GoodsPickerProps {
  /** Which of the service's goods lists is shown. */
  type?: GoodsListType;
  params?: GoodsFilter;
  /** The lines that the calling page already holds. */
  preProdata?: readonly GoodsLine[];
  /** `getGoodsKey` of the line after which new goods are placed; the end without it. */
  addKey?: string;
}

export interface SalesGoodsPickerProps extends GoodsPickerProps {
  /** With type 2: the category tree and the four sales tabs. */
  showFl?: boolean;
  close?: (lines: SaleLine[]) => void;
}

export interface SaleUnitGoodsPickerProps extends GoodsPickerProps {
  /** Shows the stock of each batch where the list has it; on unless false. */
  showStock?: boolean;
  close?: (lines: SaleLine[]) => void;
}

export interface CategoryGoodsPickerProps extends GoodsPickerProps {
  /** New, promoted and preferred goods stand above the categories. */
  showFl?: boolean;
  /** Called with the lines, and then once more without them: the sign to hide the picker. */
  close?: (lines?: StockLine[]) => void;
}

export interface DocumentGoodsPickerProps extends GoodsPickerProps {
  warehouseId?: number;
  showStock?: boolean;
  /** The category column; on unless false. */
  showFl?: boolean;
  /** 1: quantities only, without production dates and further rows. */
  plbh?: 0 | 1;
  /** Called with the lines, and then once more without them: the sign to hide the picker. */
  close?: (lines?: StockLine[]) => void;
}
