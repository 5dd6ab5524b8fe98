import { type ReactNode, useEffect, useRef, useState } from 'react';
import type { ApiResult, Ask } from '@/core/api';
import { type Post, useLookups, useSubmit } from '@/core/forms';
import { BottomBar, Cell, Group } from '@/core/ui';
import { type GoodsList, linesIn } from '../entry/goodsList';
import { ListEntry } from '../entry/ListEntry';
import { lineContext } from '../entry/lineContext';
import { SaveButton } from '../entry/SaveButton';
import { useWork, useWrongLines } from '../entry/useWork';
import type { Supplier } from '../recordPickers/records';
import type { StockLine } from '../rules/lines/goodsLine';
import type { SentLine } from '../rules/lines/sentLines';
import { shownLine } from '../rules/stock/shownLine';
import {
  type SuppliedRules,
  suppliedBody,
  suppliedProblem,
  withSupplier,
  wrongSupplied,
} from '../rules/stock/suppliedLines';
import { stockGoods } from './stockGoods';

interface Props extends Pick<GoodsList<StockLine>, 'Card' | 'picker' | 'scan'> {
  rules: SuppliedRules;
  /** All suppliers, for the goods that name theirs by his id. Give the same object at every drawing. */
  wanted: { suppliers: (ask: Ask) => Promise<ApiResult<Supplier[]>> };
  /** Chooses the supplier of a line; there is none while the picker is closed. */
  supplierPicker: (line: StockLine | undefined, close: (supplier?: Supplier) => void) => ReactNode;
  send: (post: Post, lines: SentLine[]) => Promise<ApiResult<null>>;
  onSaved: () => void;
}

interface Supplied {
  header: object;
  lines: StockLine[];
}

const empty = (): Supplied => ({ header: {}, lines: [] });
const same = (document: Supplied) => document;

/** Orders goods from several suppliers at once: every line has its own. */
export function SuppliedEntry({ rules, wanted, supplierPicker, send, onSaved, ...source }: Props) {
  const work = useWork(empty, same);
  const { document, current, note } = work;
  const { lists, refilling } = useLookups(wanted);
  const { suppliers } = lists;
  /** Chosen for a line here: a search finds also those who came after the list. */
  const [chosen, addChosen] = useState<readonly Supplier[]>([]);
  /** The line that is to get another supplier. */
  const [changing, setChanging] = useState<StockLine>();
  /** The lines that a refused save has looked at. Goods that were picked since are not complete yet. */
  const tested = useRef<readonly (string | undefined)[]>([]);
  const { wrong, refuse } = useWrongLines(() => {
    const lines = document.lines.filter(({ key }) => tested.current.includes(key));
    return wrongSupplied(lines, lineContext(), rules);
  }, rules.speaks);
  const markWrong = (text: string) => {
    tested.current = current().lines.map(({ key }) => key);
    refuse({ text });
  };

  // The goods may be there before the list that names their suppliers.
  useEffect(() => {
    note((old) => ({ ...old, lines: old.lines.map((line) => withSupplier(line, suppliers)) }));
  }, [suppliers, note]);

  const { submit, busy } = useSubmit({
    checks: [refilling(() => suppliedProblem(current().lines, lineContext(), rules), markWrong)],
    send: (post) => send(post, suppliedBody(current().lines, rules)),
    on: { 0: onSaved },
  });

  /** Goods name a supplier of their own, who may take no such orders: only his id counts. */
  const mark = (line: StockLine) =>
    withSupplier({ ...shownLine(line), merchantName: undefined }, [...suppliers, ...chosen]);

  const own = linesIn(work, 'lines');
  const supply = (supplier?: Supplier) => {
    const line = current().lines.find(({ key }) => key === changing?.key);
    if (supplier && line) {
      addChosen((old) => [...old, supplier]);
      own.replace({ ...line, merchantId: supplier.id, merchantName: supplier.name });
    }
    setChanging(undefined);
  };
  return (
    <>
      <ListEntry
        saving={busy}
        list={{
          ...stockGoods,
          ...own,
          ...source,
          open: setChanging,
          mark,
        }}
        empty={rules.empty}
        wrong={wrong}
        below={(addGoods) => (
          <Group>
            <Cell label="产品" plus="添加产品" onPress={addGoods} />
          </Group>
        )}
        footer={() => (
          <BottomBar>
            <SaveButton title="保存" busy={busy} onPress={submit} />
          </BottomBar>
        )}
      />
      {supplierPicker(changing, supply)}
    </>
  );
}
