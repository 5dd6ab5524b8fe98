import { useDeferredValue, useMemo } from 'react';
import { getGoodsKey } from '@/core/keys';
import { type GrowingList, GrowingListView } from '@/core/lists';
import { type CircleGoods, goodsRowKey, useShowsPictures } from '@/documents';
import { CircleGoodsRow, type GoodsHandlers } from './CircleGoodsRow';
import type { CartKeeper } from './cartKeeper';

interface Props {
  list: GrowingList<CircleGoods>;
  cart: CartKeeper;
  handlers: GoodsHandlers;
}

/** The goods of a supplier, with what lies in the cart. They follow a count that is typed over them when there is time. */
export function CatalogueList({ list, cart, handlers }: Props) {
  const pictures = useShowsPictures();
  const shown = useDeferredValue(cart.use().shown);
  return useMemo(
    () => (
      <GrowingListView
        list={list}
        joined
        keyOf={goodsRowKey}
        extraData={shown}
        row={(goods) => (
          <CircleGoodsRow
            goods={goods}
            line={shown.get(getGoodsKey(goods))}
            picture={pictures}
            {...handlers}
          />
        )}
      />
    ),
    [list, shown, pictures, handlers],
  );
}
