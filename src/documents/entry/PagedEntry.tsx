import CircleAlert from 'lucide-react-native/icons/circle-alert';
import Plus from 'lucide-react-native/icons/plus';
import { type ReactElement, type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { RecordState } from '@/core/forms';
import type { LeaveQuestion } from '@/core/nav';
import { BottomBar, Button, FieldScroll, toast } from '@/core/ui';
import type { GoodsLine } from '../rules/lines/goodsLine';
import { AddGoodsSheets } from './AddGoodsSheets';
import { DocumentEntry, type EntryPage } from './DocumentEntry';
import { GoodsLines } from './GoodsLines';
import type { GoodsList } from './goodsList';
import { PageSums, type PageSumsProps } from './PageSums';
import { SaveRefused } from './rows/saveRefused';
import { type MissingFor, useAddGoods } from './useAddGoods';
import type { Refusal } from './useWork';

/** A list of goods with a page of its own. */
export interface GoodsPage<Line extends GoodsLine> extends GoodsList<Line> {
  name: string;
  /** On the button that adds goods: "销". */
  button: string;
  /** Said while there are no lines. */
  empty: string;
  sums: PageSumsProps;
  /** Scrolls with the lines, above them. */
  above?: ReactElement;
}

interface Props<Line extends GoodsLine> {
  banner: ReactNode;
  lists: readonly [GoodsPage<Line>, ...GoodsPage<Line>[]];
  /** Why a page can't be turned to by its button, or nothing. */
  closed?: (name: string) => string | undefined;
  missing: MissingFor;
  /** The last page: what is owed and how it is paid. `addGoods` adds to the first list without turning to it. */
  settlement: ReactNode | ((addGoods: () => void) => ReactNode);
  settlementSums?: PageSumsProps;
  /** The buttons that save. */
  save: ReactNode;
  /** Given once a save was refused: the cards say what is wrong, and the lines open at the last one of these. */
  wrong?: Refusal;
  record?: RecordState<unknown>;
  /** True while the document is being saved. */
  saving: boolean;
  leaving?: () => LeaveQuestion | null;
}

/** A document with a page for each of its lists of goods, and its settlement behind them. */
export function PagedEntry<Line extends GoodsLine>(props: Props<Line>) {
  const { banner, lists, closed, missing, settlement, settlementSums, save, wrong, record, saving, leaving } =
    props;
  const [turnedTo, turn] = useState<string>(lists[0].name);
  const adding = useAddGoods<Line>(missing);
  const shown = lists.find(({ name }) => name === turnedTo) ?? lists[0];
  // A page may go while goods are picked for it, as that of returns does with a prepaying customer: they fit no other.
  if (turnedTo !== 'settlement' && turnedTo !== shown.name) {
    adding.stop();
    turn(shown.name);
  }

  const pick = (name: string, after?: Line) => {
    const unreachable = closed?.(name);
    if (unreachable) {
      toast.fail(unreachable, 1000);
      return;
    }
    turn(name);
    adding.pick(after);
  };
  const lastWrong = ({ lines, given = [] }: GoodsPage<Line>) =>
    wrong ? [...given, ...lines].findLastIndex((line) => wrong.lines.has(line)) : -1;

  const goodsPage = (list: GoodsPage<Line>): EntryPage => ({
    name: list.name,
    onScan: list.scan && adding.scan,
    body: (
      <GoodsLines
        key={list.name}
        list={list}
        adding={{ ...adding, pick: (after) => pick(list.name, after) }}
        empty={list.empty}
        above={list.above}
        wrong={wrong}
        startAt={() => Math.max(0, lastWrong(list))}
      />
    ),
    footer: (
      <BottomBar above={<PageSums {...list.sums} />}>
        {lists.map((page) => (
          <Button
            key={page.name}
            title={page.button}
            kind={page.name === list.name ? 'chosen' : 'quiet'}
            icon={lastWrong(page) < 0 ? Plus : CircleAlert}
            onPress={() => pick(page.name)}
          />
        ))}
        <Button title="下一步" onPress={() => turn('settlement')} />
      </BottomBar>
    ),
  });
  const [first, ...more] = lists;
  const last: EntryPage = {
    name: 'settlement',
    body: (
      <FieldScroll style={styles.fill} contentStyle={styles.settlement}>
        {typeof settlement === 'function' ? settlement(() => adding.pick()) : settlement}
      </FieldScroll>
    ),
    footer: (
      <BottomBar above={settlementSums && <PageSums {...settlementSums} />}>
        <Button title="上一步" kind="quiet" onPress={() => turn(first.name)} />
        {save}
      </BottomBar>
    ),
  };
  return (
    <SaveRefused value={wrong?.said}>
      <DocumentEntry
        banner={banner}
        pages={[goodsPage(first), ...more.map(goodsPage), last]}
        page={turnedTo}
        onTurn={turn}
        record={record}
        saving={saving}
        leaving={leaving}
      />
      <AddGoodsSheets list={shown} adding={adding} />
    </SaveRefused>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, settlement: { padding: 8 } });
