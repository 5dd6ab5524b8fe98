import { useCallback, useRef } from 'react';
import { apiRequest } from '@/core/api';
import { useLatest } from '@/core/useLatest';
import { readGoodsList } from '@/documents';
import { type PrepaidLine, withBrandGoods } from '../../rules/oriented/prePayment';

/** Changes the goods that a supplier is paid for in advance, one by one or by adding all of a brand. */
export function usePrepaidGoods(
  goods: readonly PrepaidLine[],
  put: (changed: { goods: PrepaidLine[] }) => void,
) {
  const latest = useLatest({ goods, put });
  /** A record that is saved before the goods of a brand are there would lack them. */
  const awaitedBrands = useRef(0);

  const change = useCallback((changed: PrepaidLine) => {
    const { goods: lines } = latest.current;
    latest.current.put({ goods: lines.map((line) => (line.key === changed.key ? changed : line)) });
  }, []);
  const remove = useCallback(({ key }: PrepaidLine) => {
    latest.current.put({ goods: latest.current.goods.filter((line) => line.key !== key) });
  }, []);
  const addBrand = async (brandId: number) => {
    awaitedBrands.current += 1;
    const { code, item } = await apiRequest('/common/company/goods/list7', { brandId });
    awaitedBrands.current -= 1;
    if (code === 0)
      latest.current.put({ goods: withBrandGoods(latest.current.goods, readGoodsList(item).rows) });
  };
  return { change, remove, addBrand, awaited: () => awaitedBrands.current > 0 };
}
