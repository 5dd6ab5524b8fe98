import { memo, type ReactElement, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { EmptyView, takeLead } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import type { GoodsLine } from '../rules/lines/goodsLine';
import type { GoodsCardProps, GoodsList, LineActions } from './goodsList';
import { LineCards } from './LineCards';
import type { AddGoods } from './useAddGoods';
import type { Refusal } from './useWork';

interface Props<Line extends GoodsLine> {
  list: Pick<GoodsList<Line>, 'lines' | 'given' | 'replace' | 'remove' | 'Card' | 'colorOf' | 'open'>;
  adding: Pick<AddGoods<Line>, 'pick' | 'view'>;
  /** Said while there are no lines. */
  empty: string;
  wrong?: Refusal;
  /** On screens of one page: what stands above and below the lines and scrolls with them. */
  above?: ReactElement;
  below?: ReactElement;
  /** Index of the line that the list opens at. */
  startAt?: () => number;
}

/** Gifts of promotions have no key of their own. */
const keyOf = (line: GoodsLine, index: number) => line.key ?? `given-${index}`;

/** The lines of a document, one card for each. Only the cards in view exist. */
export function GoodsLines<Line extends GoodsLine>(props: Props<Line>) {
  const { list, adding, empty, wrong, above, below, startAt = () => 0 } = props;
  const { Card, lines, given, colorOf } = list;
  const [start] = useState(startAt);
  const latest = useLatest(props);
  const [actions] = useState<LineActions<Line>>(() => ({
    change: (line) => latest.current.list.replace(line),
    remove: (line) => latest.current.list.remove(line),
    addAfter: (line) => latest.current.adding.pick(line),
    open: (line) => latest.current.list.open?.(line),
  }));
  const Row = useMemo(() => memo(Card) as unknown as (props: GoodsCardProps<Line>) => ReactElement, [Card]);
  const row = useCallback(
    (item: Line, index: number) => (
      <Row
        line={item}
        index={index}
        actions={actions}
        wrong={wrong?.lines.get(item)}
        backgroundColor={colorOf?.(item)}
      />
    ),
    [Row, actions, wrong, colorOf],
  );
  const rows = useMemo(() => (given ? [...given, ...lines] : lines), [given, lines]);

  const refused = useRef(wrong?.said);
  useEffect(() => {
    if (refused.current === wrong?.said) return;
    refused.current = wrong?.said;
    const isWrong = (line: Line) => wrong?.lines.has(line);
    const index = wrong?.speaks === 'first' ? rows.findIndex(isWrong) : rows.findLastIndex(isWrong);
    if (index >= 0 && takeLead()) adding.view.current?.scrollToIndex({ index, animated: true });
  }, [wrong, rows, adding.view]);

  const alone = !above && !below;
  const nothing = <EmptyView title={empty} between={!alone} />;
  if (rows.length === 0 && alone) return nothing;
  return (
    <LineCards
      view={adding.view}
      lines={rows}
      start={start}
      card={row}
      keyOf={keyOf}
      empty={nothing}
      above={above}
      below={below}
    />
  );
}
