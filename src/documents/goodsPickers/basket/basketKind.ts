import type { ApiResult, PageResult } from '@/core/api';
import type { Fact } from '@/core/ui';
import type { BasketGoods, InBasket } from '../../rules/selection/basket';

type Facts = readonly (readonly (Fact | false)[])[];

export interface BasketQuery {
  text: string;
  page: number;
  size: number;
}

/** All in which the pickers with a basket differ. Keep the object the same from drawing to drawing. */
export interface BasketKind<Row extends BasketGoods> {
  load: (query: BasketQuery) => Promise<ApiResult<PageResult<Row> | Row[]>>;
  read: (item: PageResult<Row> | Row[] | null | undefined) => { rows: Row[]; total: number };
  /** Rows of the first list, and by how many it grows. */
  pageStep: 30 | 50;
  /** A search also asks for more rows. */
  searchGrows: boolean;
  /** What a refused list leaves on screen. */
  refusedRows: 'keep' | 'clear';
  /** The chosen goods leave without their pictures. */
  dropsPictures: boolean;
  /** Says so when something else than a number is typed; without it, that counts 0. */
  numbersOnly?: true;
  /** The picker takes one goods; its drawer still hands over all. */
  single?: true;
  /** Amounts are shown. */
  priced: boolean;
  nameOf: (row: Row) => string | null | undefined;
  facts: (row: Row) => Facts;
  /** In the drawer, above the quantity. */
  chosenFacts: (line: InBasket<Row>) => Facts;
}

/** The chosen goods, or nothing when the user leaves without. */
export type CloseBasket<Row> = (lines?: InBasket<Row>[]) => void;
