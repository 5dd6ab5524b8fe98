import type { GoodsCardProps } from '../entry/goodsList';
import type { SalesLineCardProps } from '../lineCards/lineCardProps';
import { SalesLineCard } from '../lineCards/SalesLineCard';
import type { SaleLine } from '../rules/lines/goodsLine';

/** A sold, returned or given line on the pages of a sales document. */
export function SaleCard({
  line,
  index,
  actions,
  wrong,
  backgroundColor,
  ...shown
}: GoodsCardProps<SaleLine> & Pick<SalesLineCardProps, 'hasDateSel' | 'editPrice' | 'canViewArrivePrice'>) {
  return (
    <SalesLineCard
      data={line}
      index={index}
      {...shown}
      wrong={wrong}
      backgroundColor={backgroundColor}
      onChange={(next) => actions.change({ ...line, ...next })}
      onDel={() => actions.remove(line)}
      onAdd={() => actions.addAfter(line)}
      onNameNote={() => actions.open(line)}
    />
  );
}
