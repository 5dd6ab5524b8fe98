/*
 * Shows the lines of a money document as cards and turns typing and deleting into changes of the
 * shared document. The callbacks given to the cards stay the same between renders and read fresh
 * props through latest, which lets the memoized cards skip drawing. A typed text passes takes
 * before onType stores it. When a check finds a problem, the list scrolls to a line that settles
 * too much.
 */
import type { FlashListRef } from '@shopify/flash-list';
import { type ReactElement, useCallback, useEffect, useRef } from 'react';
import { takeLead, toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import { type CustomerAccount, LineCards, type Work } from '@/documents';
import { deductionInput, type EntryKind } from '../../rules/deductionInput';
import type { MoneyDocument } from '../../rules/moneyDocument';
import { isSameDocument, type SettlementLine, type TypedAmount } from '../../rules/settlementLine';
import { entryWords } from './entryWords';
import { SettlementCard } from './SettlementCard';
import { takesAmount } from './takesAmount';
import type { RefusedMoney } from './useMoneyChecks';

export interface SettlementLinesProps<Line extends SettlementLine> {
  kind: EntryKind;
  work: Work<MoneyDocument<Line>>;
  /** The partner's account, which limits what is typed. */
  account: CustomerAccount;
  /** A line after its user typed into it. */
  typed: (line: Line, amount: TypedAmount) => Line;
  /** The line settles more than its document owes. */
  tooMuch: (line: Line) => boolean;
  refused: RefusedMoney;
}

interface Props<Line extends SettlementLine> extends SettlementLinesProps<Line> {
  above: ReactElement;
  below: ReactElement;
}

/** The business documents that a money document settles or gathers. */
export function SettlementLines<Line extends SettlementLine>(props: Props<Line>) {
  const { kind, work, tooMuch, refused, above, below } = props;
  const { document, change } = work;
  const words = entryWords[kind];
  // takes has no dependencies, so without this it would go on judging amounts by the kind and
  // account of the first render.
  const latest = useLatest(props);
  const view = useRef<FlashListRef<Line>>(null);
  // Runs when refused.found changes, not on each edit, so typing does not move the list. The
  // search goes from the end: if the lines at 1 and 4 both settle too much, the list goes to 4.
  useEffect(() => {
    // Only the cards in view exist, so the list goes to the one that is spoken of.
    const index = refused.found
      ? latest.current.work.document.lines.findLastIndex(latest.current.tooMuch)
      : -1;
    // An index of -1 stops here, before takeLead() is called.
    if (index >= 0 && takeLead()) view.current?.scrollToIndex({ index, animated: true });
  }, [refused.found]);
  // The number check comes first and returns at once, because takesAmount has already shown its
  // own toast; a second message from deductionInput would follow otherwise.
  const takes = useCallback((line: SettlementLine, amount: TypedAmount) => {
    const { kind: into, account } = latest.current;
    // On payments a text that is no number counts as 0.
    if (into !== 'payment' && !takesAmount(amount.text, into)) return false;
    // deductionInput gives back a message when the amount is not acceptable, and the text is taken
    // only when there is none.
    const said = deductionInput(into, line, amount, account);
    if (said && into === 'payment') toast.fail(said);
    else if (said) toast.info(said, 1000);
    return !said;
  }, []);
  // Lines are matched by document, not by position or object identity. The others are returned as
  // the same objects, so their cards see an unchanged line and are not redrawn.
  const onType = useCallback(
    (changed: SettlementLine, amount: TypedAmount) =>
      change((old) => ({
        ...old,
        lines: old.lines.map((line) =>
          isSameDocument(line, changed) ? latest.current.typed(line, amount) : line,
        ),
      })),
    [change],
  );
  // Where lines are counted, deleting the second of five turns the third into number 2, so the
  // cards after it are drawn again.
  const onDelete = useCallback(
    (deleted: SettlementLine) =>
      change((old) => ({ ...old, lines: old.lines.filter((line) => !isSameDocument(line, deleted)) })),
    [change],
  );
  // The key joins id and code, so that documents sharing just one of the two stay apart.
  return (
    <LineCards
      view={view}
      lines={document.lines}
      keyOf={({ businessId, busiCode }) => `${businessId} ${busiCode}`}
      above={above}
      below={below}
      card={(line, index) => (
        <SettlementCard
          line={line}
          words={words}
          number={words.line.counted ? index + 1 : undefined}
          takes={takes}
          onType={onType}
          onDelete={onDelete}
          error={refused.found && tooMuch(line) ? '超过了应结金额' : undefined}
        />
      )}
    />
  );
}
