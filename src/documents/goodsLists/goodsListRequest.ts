import type { PageResult } from '@/core/api';
import { trimSpace } from '@/core/numbers';
import { type GoodsLine, type ListedGoods, readGoods } from '../rules/lines/goodsLine';

/** What a caller narrows a goods list by; written over the request. */
export interface GoodsFilter {
  customerId?: number;
  supplierId?: number;
  warehouse?: number | string;
  brandId?: number;
  saleDepartId?: number;
  saleByCar?: 0 | 1;
  /** 1: goods that stock counting leaves out are missing. */
  excludeType?: 1;
}

export interface GoodsPageBody extends GoodsFilter {
  goodsTypeId?: number | null;
  page: number;
  pageSize: number;
  keyword: string | null;
  paging: 1;
}

export interface GoodsConditionBody extends GoodsFilter {
  goodsType?: number[] | null;
  currentPage: number;
  pageSize: number;
  condition: string | null;
  paging: 1;
}

/** Asks a supplier of the business circle for what he offers. */
export type CatalogueBody = Omit<GoodsConditionBody, 'paging' | 'brandId'> & {
  paging?: 1;
  type?: null;
  brandId?: number | null;
};

export interface GoodsQuery {
  text: string;
  page: number;
  size: number;
  /** Nothing for all goods; left out by pickers without categories. */
  categoryId?: number | null;
}

export function goodsPageBody(query: GoodsQuery, filter: GoodsFilter = {}): GoodsPageBody {
  const { text, page, size, categoryId } = query;
  return { goodsTypeId: categoryId, page, pageSize: size, keyword: trimSpace(text), paging: 1, ...filter };
}

export function goodsConditionBody(query: GoodsQuery, filter: GoodsFilter = {}): GoodsConditionBody {
  const { text, page, size, categoryId } = query;
  const chosen = categoryId ? [categoryId] : null;
  return {
    goodsType: categoryId === undefined ? undefined : chosen,
    currentPage: page,
    pageSize: size,
    condition: trimSpace(text),
    paging: 1,
    ...filter,
  };
}

export type GoodsRow = GoodsLine & { id?: number; name?: string; brand?: string; producer?: string };
export type GoodsListReply = PageResult<GoodsRow> | GoodsRow[];

type Listed<Row> = PageResult<Row> | Row[] | null | undefined;

/** A page of rows, or a bare list, whose rows may be called `name` and which counts nothing. */
export function readRows<Row extends Pick<ListedGoods, 'goodsName' | 'name'>>(
  item: Listed<Row>,
): { rows: Row[]; total: number } {
  if (!Array.isArray(item)) return { rows: item?.list ?? [], total: item?.total ?? 0 };
  return { rows: item.map((row) => ({ ...row, goodsName: row.goodsName || row.name })), total: 0 };
}

/** The same of goods that go into documents. */
export function readGoodsList<Row extends ListedGoods>(item: Listed<Row>) {
  const { rows, total } = readRows(item);
  return { rows: rows.map((row) => readGoods(row)), total };
}
