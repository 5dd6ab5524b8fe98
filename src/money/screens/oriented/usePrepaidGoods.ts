import { useCallback, useRef } from 'react';
import { apiRequest } from '@/core/api';
import type { Fields } from '@/core/forms';
import { readGoodsList } from '@/documents';
import { type PrePayment, type PrepaidLine, withBrandGoods } from '../../rules/oriented/prePayment';

/** Changes the goods that a supplier is paid for in advance, one by one or by adding all of a brand. */
export function usePrepaidGoods(change: Fields<PrePayment>['change']) {
  /** A record that is saved before the goods of a brand are there would lack them. */
  const awaitedBrands = useRef(0);

  const replace = useCallback(
    (changed: PrepaidLine) =>
      change(({ goods }) => ({ goods: goods.map((line) => (line.key === changed.key ? changed : line)) })),
    [change],
  );
  const remove = useCallback(
    ({ key }: PrepaidLine) => change(({ goods }) => ({ goods: goods.filter((line) => line.key !== key) })),
    [change],
  );
  const addBrand = async (brandId: number) => {
    awaitedBrands.current += 1;
    const { code, item } = await apiRequest('/common/company/goods/list7', { brandId });
    awaitedBrands.current -= 1;
    if (code === 0) change(({ goods }) => ({ goods: withBrandGoods(goods, readGoodsList(item).rows) }));
  };
  return { replace, remove, addBrand, awaited: () => awaitedBrands.current > 0 };
}
