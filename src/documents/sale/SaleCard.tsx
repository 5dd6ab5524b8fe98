import type { GoodsCardProps } from '../entry/goodsList';
import { SalesLineCard } from '../lineCards/SalesLineCard';
import type { SaleLine } from '../rules';

/** A sold, returned or given line on the pages of a sales document. */
export function SaleCard({ line, index, actions, wrong, backgroundColor }: GoodsCardProps<SaleLine>) {
  return (
    <SalesLineCard
      data={line}
      index={index}
      hasNameNote
      wrong={wrong}
      backgroundColor={backgroundColor}
      onChange={(next) => actions.change({ ...line, ...next })}
      onDel={() => actions.remove(line)}
      onAdd={() => actions.addAfter(line)}
      onNameNote={() => actions.openLabel(line)}
    />
  );
}
