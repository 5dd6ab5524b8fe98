import type { GoodsCardProps } from '../entry/goodsList';
import { PurchaseLineCard } from '../lineCards/PurchaseLineCard';
import { asStockLine, type StockLine } from '../rules/lines/goodsLine';

/** A bought line, with its price. */
export function StockCard({
  line,
  index,
  actions,
  wrong,
  backgroundColor,
  computedPrice,
}: GoodsCardProps<StockLine> & { computedPrice?: 1 }) {
  return (
    <PurchaseLineCard
      data={line}
      index={index}
      wrong={wrong}
      backgroundColor={backgroundColor}
      computedPrice={computedPrice}
      onChange={(next) => actions.change(asStockLine(next))}
      onDel={() => actions.remove(line)}
      onAdd={() => actions.addAfter(line)}
    />
  );
}

/** The same beside the price of the last purchase. */
export const PricedStockCard = (props: GoodsCardProps<StockLine>) => (
  <StockCard {...props} computedPrice={1} />
);
