import { useRef, useState } from 'react';
import { type RecordState, useDraft, useLookups, useSubmit, useToList } from '@/core/forms';
import { useHeader, useRouteParams } from '@/core/nav';
import { randomString } from '@/core/numbers';
import {
  handlerOf,
  lineContext,
  type Refusal,
  type SavedAs,
  type Saving,
  type StockLine,
  shownLine,
  useOwnHandler,
  useStored,
  useWork,
  useWrongLines,
  type Work,
} from '@/documents';
import { type Demand, stockProblem, unmet, wrongInStock } from '../../rules/entry/stockChecks';
import {
  type StockDocument,
  type StockHeader,
  type StoredStock,
  stockTotals,
} from '../../rules/entry/stockDocument';
import type { EntryKind, EntryLists } from './entryKind';

/** What is kept of a new document on the device. */
interface StockDocumentDraft {
  B?: StockHeader;
  P?: StockLine[];
  subType?: number;
}

const opened = ({ items = [], ...header }: StoredStock): StockDocument =>
  stockTotals({
    header: { ...header, outboundType: header.subType },
    items: items.map((line) => ({ ...shownLine(line), key: randomString(10) })),
    totals: { quantity: 0, amount: 0 },
  });

export interface StockEntryState {
  kind: EntryKind;
  work: Work<StockDocument>;
  lists: EntryLists;
  /** The stored document that is changed; nothing for a new one. */
  record?: RecordState<StoredStock>;
  saving: Saving;
  /** What the last refused save found wrong and is not mended yet. */
  problemOf: (field: string) => Demand | undefined;
  wrong?: Refusal;
}

export function useStockEntry(kind: EntryKind): StockEntryState {
  const { id = 0 } = useRouteParams<'新增调拨'>();
  const { title, draft: kept, subType } = kind;
  useHeader({ title: id > 0 ? title.stored : title.fresh });
  const work = useWork<StockDocument>(
    () => ({ header: { subType }, items: [], totals: { quantity: 0, amount: 0 } }),
    stockTotals,
  );
  const { document, current, change, note } = work;
  const { lists, refilling } = useLookups(kind.wanted);
  const toList = useToList(kind.list);

  const record = useStored(id, kind.load, (stored) => note(() => opened(stored)));

  const offered = useRef(false);
  const draft = useDraft<StockDocumentDraft>({
    key: kept.key,
    keepWhile: id === 0,
    offered: ({ B = {}, P = [] }) => {
      offered.current = P.length > 0 || Object.keys(B).length > 0;
      return offered.current ? { text: kept.question, ok: '继续', cancel: title.fresh } : undefined;
    },
    read: ({ B, P, subType: held }) =>
      change((old) => ({ ...old, header: { ...B, subType: held ?? subType }, items: P ?? [] })),
    write: () => {
      const { header, items } = current();
      return items.length > 0 ? { B: header, P: items, subType: header.subType } : undefined;
    },
  });
  // Not once he goes on with another document, or has just dropped it.
  useOwnHandler(work, id === 0 && draft.settled && !offered.current);

  const [found, setFound] = useState<readonly Demand[]>();
  const { wrong, refuse } = useWrongLines(() => wrongInStock(document, lineContext()));
  const saving = useSubmit<null, SavedAs>({
    record,
    draft,
    checkMs: kind.checkMs,
    refuse: kind.refuse,
    checks: [
      refilling(
        () => refuse(stockProblem(current(), kind.demands, lineContext())),
        // New objects lead the user to their rows once more.
        () => setFound(unmet(current().header, kind.demands).map((demand) => ({ ...demand }))),
      ),
    ],
    send: (post, as) => {
      const { header, ...lines } = current();
      const exPerson = handlerOf({ header }, lists);
      return kind.send(post, as, { ...lines, header: { ...header, exPerson } }, id);
    },
    on: { 0: toList },
  });

  const open = new Set(unmet(document.header, kind.demands).map(({ text }) => text));
  const problems = found?.filter(({ text }) => open.has(text)) ?? [];
  return {
    kind,
    work,
    lists,
    record,
    saving,
    // The last of a row's problems is the one that the save speaks of.
    problemOf: (field) => problems.filter((demand) => demand.field === field).at(-1),
    wrong,
  };
}
