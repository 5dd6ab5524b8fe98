import { useMemo } from 'react';
import { type ApiResult, apiRequest, type PageResult } from '@/core/api';
import { companyHas } from '@/core/company';
import { numberOf, trimSpace } from '@/core/numbers';
import type { PlatformGoods, SingleGoods } from '../goodsLists/basketGoods';
import { type GoodsFilter, goodsPageBody, readGoodsList, readRows } from '../goodsLists/goodsListRequest';
import { type GoodsListType, goodsLists, isShown } from '../goodsLists/goodsLists';
import { loadGoods } from '../goodsLists/loadGoods';
import type { InBasket } from '../rules/selection/basket';
import { BasketGoodsPicker } from './basket/BasketGoodsPicker';
import type { BasketKind, BasketQuery } from './basket/basketKind';

/** 15: the platform's product library; 16: goods that a general product may be put together from. */
type SingleListType = Exclude<GoodsListType, 17 | 222>;

interface Results extends Record<SingleListType, SingleGoods> {
  15: PlatformGoods;
}

interface Props<Type extends SingleListType> {
  type?: Type;
  params?: GoodsFilter & { barcode?: string | number };
  /** Called with the goods in a list, or with nothing when none was chosen. */
  close?: (chosen?: InBasket<Results[Type]>[]) => void;
}

type Reply = ApiResult<PageResult<SingleGoods> | SingleGoods[]>;

function load(type: SingleListType, query: BasketQuery, params: GoodsFilter): Promise<Reply> {
  if (type === 15) {
    return apiRequest('/company/goods/plat/goods/by/barcode', goodsPageBody(query, params)) as Promise<Reply>;
  }
  if (type === 16) {
    const { text, page, size } = query;
    const body = { currentPage: page, pageSize: size, condition: trimSpace(text), ...params };
    return apiRequest('/company/general/goods/child/goods/select', body);
  }
  return loadGoods(apiRequest, type, query, params) as Promise<Reply>;
}

/** Lists whose rows are told apart by production date. */
const dated: readonly GoodsListType[] = [2, 3, 6, 7, 8];
const withBatches: readonly GoodsListType[] = [...dated, 5];

function singleKind(type: SingleListType, params: GoodsFilter): BasketKind<SingleGoods> {
  const own = type !== 15 && type !== 16;
  const priced = own && isShown(goodsLists[type].money);
  const stocked = own && isShown(goodsLists[type].batchStock);
  const batches = withBatches.includes(type) && companyHas('batchEnable');
  const stockFacts = ({ produceDate, batch, stock }: SingleGoods) =>
    [
      dated.includes(type) && produceDate ? (['生产日期：', produceDate] as const) : false,
      batches && batch ? (['批次：', batch] as const) : false,
      stocked && stock ? (['库存：', stock] as const) : false,
    ] as const;
  return {
    load: (query) => load(type, query, params),
    read: own ? readGoodsList : readRows,
    pageStep: 30,
    searchGrows: true,
    refusedRows: 'keep',
    dropsPictures: true,
    single: true,
    priced,
    nameOf: ({ goodsName }) => goodsName,
    facts: (row) => [
      [
        ['品牌：', row.brand],
        ['生产厂家：', row.producer],
      ],
      [
        ['条码：', row.barcode],
        ['箱规：', row.packNorms],
      ],
      stockFacts(row),
      [
        priced && numberOf(row.price) !== 0 && ['价格(￥)：', `${row.price}  /${row.unit ?? ''}`],
        row.note ? ['备注：', row.note] : false,
      ],
    ],
    chosenFacts: (line) => [stockFacts(line), [priced && ['价格(￥)：', line.price]]],
  };
}

const noParams = {};

/** Chooses one goods; the whole content of its caller's pop-up. */
export function SingleGoodsPicker<Type extends SingleListType = 4>({
  type,
  params = noParams,
  close,
}: Props<Type>) {
  const kind = useMemo(() => singleKind(type ?? 4, params), [type, params]);
  return (
    <BasketGoodsPicker
      kind={kind}
      // The type names the list, and with it what its rows are.
      close={close as ((chosen?: InBasket<SingleGoods>[]) => void) | undefined}
    />
  );
}
