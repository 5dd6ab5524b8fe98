import type { GoodsCardProps } from '../entry/goodsList';
import type { PurchaseLineCardProps } from '../lineCards/lineCardProps';
import { PurchaseLineCard } from '../lineCards/PurchaseLineCard';
import { asStockLine, type StockLine } from '../rules/lines/goodsLine';

/** A bought line, with its price. */
export function StockCard({
  line,
  index,
  actions,
  wrong,
  backgroundColor,
  ...shown
}: GoodsCardProps<StockLine> & Pick<PurchaseLineCardProps, 'computedPrice' | 'nameNote' | 'priced'>) {
  return (
    <PurchaseLineCard
      data={line}
      index={index}
      wrong={wrong}
      backgroundColor={backgroundColor}
      {...shown}
      onChange={(next) => actions.change(asStockLine(next))}
      onDel={() => actions.remove(line)}
      onAdd={() => actions.addAfter(line)}
    />
  );
}

/** The same for who may not see what goods cost. */
export const UnpricedStockCard = (props: GoodsCardProps<StockLine>) => (
  <StockCard {...props} priced={false} />
);

/** The same beside the price of the last purchase; returned lines stand among the bought ones. */
export const PricedStockCard = (props: GoodsCardProps<StockLine>) => (
  <StockCard {...props} computedPrice={1} nameNote={props.line.gift === 2 ? '[退货]' : undefined} />
);
