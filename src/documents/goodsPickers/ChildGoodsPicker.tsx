import { useMemo } from 'react';
import { apiRequest } from '@/core/api';
import { trimSpace } from '@/core/numbers';
import type { ChildGoods } from '../goodsLists/basketGoods';
import { readRows } from '../goodsLists/goodsListRequest';
import { priceFacts } from '../parts/priceFacts';
import { promotionNames } from '../rules/lines/lineLabels';
import { BasketGoodsPicker } from './basket/BasketGoodsPicker';
import type { BasketKind, CloseBasket } from './basket/basketKind';

interface Props {
  /** 16, the child goods of a general product, is the only list. */
  type?: 16;
  params?: Record<string, unknown>;
  close?: CloseBasket<ChildGoods>;
}

function noteOf({ orientId, orientType, promotionId, promotionType }: ChildGoods): string | undefined {
  if (orientId) return orientType === 1 ? '定向预存款' : '定向预存货';
  return promotionId ? (promotionNames[promotionType ?? 0] ?? '') : undefined;
}

const childGoods: Omit<BasketKind<ChildGoods>, 'load'> = {
  read: readRows,
  pageStep: 50,
  searchGrows: false,
  refusedRows: 'clear',
  dropsPictures: true,
  numbersOnly: true,
  priced: false,
  nameOf: ({ name }) => name,
  facts: (row) => [
    [
      ['箱规：', row.packNorms],
      ['单位：', row.unit],
    ],
    [
      ['到岸价：', row.arrivePrice],
      ['零售价：', row.price],
    ],
    ...priceFacts(row),
    [row.note ? ['备注：', row.note] : false],
  ],
  chosenFacts: () => [],
};

/** Chooses the goods that a general product is put together from; the whole content of its caller's pop-up. */
export function ChildGoodsPicker({ params, close }: Props) {
  const kind = useMemo<BasketKind<ChildGoods>>(
    () => ({
      ...childGoods,
      load: async ({ text, page, size }) => {
        const body = { currentPage: page, pageSize: size, condition: trimSpace(text), ...params };
        const reply = await apiRequest('/company/general/goods/child/goods/select', body);
        const noted = (rows: ChildGoods[] = []) => rows.map((row) => ({ ...row, note: noteOf(row) }));
        const { item } = reply;
        if (!item) return reply;
        return { ...reply, item: Array.isArray(item) ? noted(item) : { ...item, list: noted(item.list) } };
      },
    }),
    [params],
  );
  return <BasketGoodsPicker kind={kind} close={close} />;
}
