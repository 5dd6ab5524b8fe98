import type { NumberLike } from '@/core/numbers';
import type { Fact } from '@/core/ui';
import type { TypePrice } from '../goodsLists/basketGoods';
import { marginShare } from '../rules/lines/linePrice';

interface Priced {
  arrivePrice?: NumberLike;
  goodsPriceList?: readonly TypePrice[] | null;
}

/** The prices of a goods by price type, each beside what it earns. */
export function priceFacts({ arrivePrice, goodsPriceList }: Priced): Fact[][] {
  return (goodsPriceList ?? []).map(({ priceTypeName = '', price }) => [
    [`${priceTypeName} ：`, price],
    [`${priceTypeName}毛利率 ：`, marginShare(price, arrivePrice)],
  ]);
}
