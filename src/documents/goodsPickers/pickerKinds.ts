import type { GoodsRow } from '../goodsLists/goodsListRequest';
import type { GoodsLine } from '../rules/lines/goodsLine';
import { getOrientedNote, getPromotionNote, getQuantityNote } from '../rules/lines/lineLabels';
import { readCircleGoods } from '../rules/scanning/cartLine';
import type { SelectionRules } from '../rules/selection/goodsSelection';
import {
  orderSelection,
  purchaseSelection,
  saleSelection,
  saleUnitSelection,
  stockSelection,
} from '../rules/selection/selectionRules';

type Note = (goods: GoodsLine) => string;

/** All in which the goods pickers differ on screen; how they choose and count stands in `rules`. */
export interface PickerKind {
  rules: SelectionRules;
  /** One ever longer page, or page after page. */
  pages: 'grow' | 'append';
  /** A pull loads the list again, unless it only undoes its growth. */
  pull?: 'restart' | 'shorten';
  /** What a refused list leaves on screen. */
  refusedRows: 'keep' | 'clear';
  /** What a row of the list stands for, where it does not say so itself. */
  read?: (row: GoodsRow) => GoodsRow;
  placeholder: string;
  rowNote: Note;
  rowNorms: 'norms' | 'packNorms';
  pictures: boolean;
  sheetNote: Note;
  /** The norms stand behind the name over the quantities, not in a line of their own. */
  sheetNorms: boolean;
  /** The goods' own price stands over the quantities, with its unit to choose. */
  priceShown?: boolean;
  /** What is otherwise where the device answers; see `AnsweredBy`. */
  onDevice?: Partial<Omit<PickerKind, 'onDevice'>>;
}

export const salesPicker: PickerKind = {
  rules: saleSelection,
  pages: 'append',
  refusedRows: 'keep',
  placeholder: '品名、条码、生产企业名字',
  rowNote: getPromotionNote,
  rowNorms: 'norms',
  pictures: true,
  sheetNote: getPromotionNote,
  sheetNorms: true,
  onDevice: { rules: { ...saleSelection, mayLackDate: 'first' } },
};

export const saleUnitPicker: PickerKind = {
  ...salesPicker,
  rules: saleUnitSelection,
  rowNorms: 'packNorms',
  pictures: false,
  onDevice: { pages: 'grow', refusedRows: 'clear' },
};

export const orderPicker: PickerKind = {
  ...saleUnitPicker,
  rules: orderSelection,
  read: readCircleGoods,
  priceShown: true,
};

export const stockPicker: PickerKind = {
  rules: stockSelection,
  pages: 'grow',
  refusedRows: 'clear',
  placeholder: '品名、条码',
  rowNote: (goods) => getOrientedNote(goods),
  rowNorms: 'packNorms',
  pictures: false,
  sheetNote: getQuantityNote,
  sheetNorms: false,
  onDevice: { pages: 'append' },
};

export const purchasePicker: PickerKind = {
  ...stockPicker,
  rules: purchaseSelection,
  pull: 'shorten',
  placeholder: '品名、条码、生产企业名字',
  onDevice: { pull: 'restart' },
};
