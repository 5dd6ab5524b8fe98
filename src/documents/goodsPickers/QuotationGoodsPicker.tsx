import { useMemo } from 'react';
import { apiRequest } from '@/core/api';
import { type NumberLike, numberOf, trimSpace } from '@/core/numbers';
import type { QuotationGoods } from '../goodsLists/basketGoods';
import { readGoodsList } from '../goodsLists/goodsListRequest';
import { BasketGoodsPicker } from './basket/BasketGoodsPicker';
import type { BasketKind, CloseBasket } from './basket/basketKind';

interface Props {
  type?: 1;
  /** The quotation's price type and customer type. */
  params?: { customerLevelId?: NumberLike; customerTypeId?: NumberLike; [filter: string]: unknown };
  close?: CloseBasket<QuotationGoods>;
}

const quotationGoods: Omit<BasketKind<QuotationGoods>, 'load'> = {
  read: readGoodsList,
  pageStep: 50,
  searchGrows: true,
  refusedRows: 'clear',
  dropsPictures: false,
  priced: true,
  nameOf: ({ goodsName }) => goodsName,
  facts: ({ barcode, packNorms, retailPrice, price }) => [
    [
      ['条码：', barcode],
      ['箱规：', packNorms],
    ],
    [
      numberOf(retailPrice) !== 0 && ['零售价(￥)：', retailPrice],
      numberOf(price) !== 0 && ['供货价(￥)：', price],
    ],
  ],
  chosenFacts: ({ retailPrice, price, unit }) => [
    [
      ['零售价(￥)：', retailPrice || `  /${unit ?? ''}`],
      ['供货价(￥)：', price || `  /${unit ?? ''}`],
    ],
  ],
};

/** Chooses goods for a quotation; the whole content of its caller's pop-up. */
export function QuotationGoodsPicker({ params, close }: Props) {
  const kind = useMemo<BasketKind<QuotationGoods>>(
    () => ({
      ...quotationGoods,
      load: ({ text, page, size }) =>
        apiRequest('/common/company/goods/bjd/list1', {
          currentPage: page,
          paging: 1,
          pageSize: size,
          keyword: trimSpace(text),
          ...params,
        }),
    }),
    [params],
  );
  return <BasketGoodsPicker kind={kind} close={close} />;
}
