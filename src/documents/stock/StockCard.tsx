import type { GoodsCardProps } from '../entry/goodsList';
import { PurchaseLineCard } from '../lineCards/PurchaseLineCard';
import { asStockLine, type StockLine } from '../rules/lines/goodsLine';

/** A bought line, with its price. */
export function StockCard({ line, index, actions, wrong, backgroundColor }: GoodsCardProps<StockLine>) {
  return (
    <PurchaseLineCard
      data={line}
      index={index}
      wrong={wrong}
      backgroundColor={backgroundColor}
      onChange={(next) => actions.change(asStockLine(next))}
      onDel={() => actions.remove(line)}
      onAdd={() => actions.addAfter(line)}
    />
  );
}
