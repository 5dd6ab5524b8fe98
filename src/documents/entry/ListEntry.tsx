import type { ComponentProps, ReactNode } from 'react';
import type { GoodsLine } from '../rules/lines/goodsLine';
import { AddGoodsSheets } from './AddGoodsSheets';
import { DocumentEntry } from './DocumentEntry';
import { GoodsLines } from './GoodsLines';
import type { GoodsList } from './goodsList';
import { SaveRefused } from './rows/saveRefused';
import { type MissingFor, useAddGoods } from './useAddGoods';

type Frame = Pick<ComponentProps<typeof DocumentEntry>, 'banner' | 'record' | 'saving' | 'leaving' | 'back'>;
type Lines<Line extends GoodsLine> = Pick<ComponentProps<typeof GoodsLines<Line>>, 'empty' | 'wrong'>;
/** What opens the goods picker may stand anywhere on the page. */
type Part<Element> = (addGoods: () => void) => Element;

interface Props<Line extends GoodsLine> extends Frame, Lines<Line> {
  list: GoodsList<Line>;
  missing?: MissingFor;
  /** What scrolls with the lines. */
  above?: Part<ComponentProps<typeof GoodsLines<Line>>['above']>;
  below?: Part<ComponentProps<typeof GoodsLines<Line>>['below']>;
  footer: Part<ReactNode>;
}

const nothing: MissingFor = () => undefined;

/** A document with one list of goods, all on one page. */
export function ListEntry<Line extends GoodsLine>(props: Props<Line>) {
  const { list, missing = nothing, empty, wrong, above, below, footer, ...frame } = props;
  const adding = useAddGoods<Line>(missing);
  const add = () => adding.pick();
  const lines = (
    <GoodsLines
      list={list}
      adding={adding}
      empty={empty}
      wrong={wrong}
      above={above?.(add)}
      below={below?.(add)}
    />
  );
  return (
    <SaveRefused value={wrong?.said}>
      <DocumentEntry
        {...frame}
        pages={[{ name: 'goods', onScan: list.scan && adding.scan, body: lines, footer: footer(add) }]}
      />
      <AddGoodsSheets list={list} adding={adding} />
    </SaveRefused>
  );
}
