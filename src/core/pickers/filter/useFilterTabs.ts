import { useCallback, useEffect, useRef, useState } from 'react';
import { answerOf } from '../../api/answerOf';
import type { ApiResult } from '../../api/contract';
import { awaited, type Missing, refusedChoices } from '../../choices';
import { useLatest } from '../../useLatest';
import type { Choice } from '../records';
import type { FilterModalProps } from './FilterModal';
import {
  completeTabs,
  countOf,
  type FilterTab,
  type FilterValue,
  isSameChoice,
  valuesOf,
  viewedTab,
} from './filterTabs';

type Choosing = FilterTab['chooseArr'];

export interface FilterTabDef<Title extends string = string> extends Omit<FilterTab, 'chooseArr'> {
  title: Title;
  /** What is chosen at first; a function is asked when the list opens, such as for the days of this month. */
  chooseArr?: Choosing | (() => Choosing);
  /** Fixed choices. */
  choices?: readonly Choice[];
  /** A tab with a search box asks again with each keyword. */
  load?: (keyword: string) => Promise<ApiResult<readonly Choice[]>>;
  /** Has no value, not even an empty one, until the user has been in the filter. */
  unset?: true;
}

/** A filter's tabs. One whose title is any text has no name to be read by, so that a list can't be given it. */
export type NamedTabs<Title extends string> = readonly FilterTabDef<Title>[] &
  (string extends Title ? never : unknown);

/** The titles of a list's tabs: what its loads read. */
export type TitleOf<Tabs extends readonly FilterTabDef[]> = Tabs[number]['title'];

/** Per tab title the chosen values or dates; a tab that is not offered has none. */
export type Chosen<Title extends string> = Readonly<Record<Title, FilterValue[] | undefined>>;

export interface FilterTabs<Title extends string> {
  tabs: FilterTab[];
  visible: boolean;
  open: () => void;
  /** Takes what the pop-up hands back. */
  close: NonNullable<FilterModalProps['close']>;
  /** The number of tabs that hold a choice. */
  badge: number;
  /** `viewed` leaves out the tabs that were never in view. */
  values: (scope?: 'all' | 'viewed') => Chosen<Title>;
  /** The chosen records of one tab. */
  records: <Row extends Choice>(title: Title) => Row[];
  choose: (title: Title, chosen: readonly (Choice | string)[]) => void;
  /** Everything that `FilterModal` takes. */
  modal: FilterModalProps;
}

/** What the user has made of a tab. It has no `chooseArr` before he chooses there: a default may still come. */
type Kept = Pick<FilterTab, 'chooseArr' | 'choosed' | 'type'> & { viewed?: boolean };

/** What a tab offers. */
interface Offer {
  choices: readonly Choice[];
  /** Why there may be no other choices than these. */
  missing?: Missing;
}

const typingPause = 200;
const none: readonly Choice[] = [];
const awaitedOffer: Offer = { choices: none, missing: awaited.missing };
const noTabs: readonly never[] = [];

/** A screen's filter: what is chosen in each tab, and the choices that the tab in view offers. */
export function useFilterTabs<Title extends string = never>(
  offered: NamedTabs<Title> | undefined,
): FilterTabs<Title> {
  const defs: readonly FilterTabDef<Title>[] = offered ?? noTabs;
  const [kept, setKept] = useState<Record<string, Kept>>({});
  const [offers, setOffers] = useState<Record<string, Offer>>({});
  const [visible, setVisible] = useState(false);

  const [atFirst] = useState(() => new Map<string, Choosing>());
  const begin = (title: string, chosen: FilterTabDef['chooseArr']) => {
    if (typeof chosen !== 'function') return chosen;
    if (!atFirst.has(title)) atFirst.set(title, chosen());
    return atFirst.get(title);
  };
  const tabs: FilterTab[] = defs.map(
    ({ choices: _choices, load: _load, unset: _unset, chooseArr, ...tab }) => {
      const { viewed: _viewed, ...own } = kept[tab.title] ?? {};
      return { ...tab, chooseArr: begin(tab.title, chooseArr), ...own };
    },
  );
  const viewed = viewedTab(completeTabs(tabs))?.title ?? '';
  const def = defs.find(({ title }) => title === viewed);
  const latest = useLatest({ defs, tabs });

  const newest = useRef<Record<string, number>>({});
  const load = useCallback(async (title: string, keyword: string) => {
    const ticket = (newest.current[title] ?? 0) + 1;
    newest.current[title] = ticket;
    const offer = (change: Partial<Offer>) =>
      setOffers((before) => ({ ...before, [title]: { ...awaitedOffer, ...before[title], ...change } }));
    offer({ missing: awaited.missing });
    if (keyword) await new Promise((resolve) => setTimeout(resolve, typingPause));
    const ask = latest.current.defs.find((tab) => tab.title === title)?.load;
    if (newest.current[title] !== ticket || !ask) return;
    const { code, item, msg } = await answerOf(() => ask(keyword));
    if (newest.current[title] !== ticket) return;
    if (code === 0) offer({ choices: item ?? [], missing: undefined });
    else offer({ missing: refusedChoices(msg, () => void load(title, keyword)).missing });
  }, []);

  // A tab with a search box is loaded by the box itself.
  const loadsOnView = visible && def?.load !== undefined && !def.search;
  useEffect(() => {
    if (loadsOnView) void load(viewed, '');
  }, [loadsOnView, viewed, load]);

  const close = useCallback((changed: FilterTab[], done?: true) => {
    const shown = latest.current.tabs;
    setKept((before) =>
      Object.fromEntries(
        changed.map(({ title, chooseArr, choosed, type }, index) => {
          const old = before[title];
          const chosen = old?.chooseArr || !isSameChoice(chooseArr, shown[index]?.chooseArr);
          return [title, { ...(chosen && { chooseArr }), choosed, type, viewed: choosed || old?.viewed }];
        }),
      ),
    );
    if (done) setVisible(false);
  }, []);

  const choose = useCallback(
    (title: Title, chooseArr: readonly (Choice | string)[]) =>
      setKept((before) => ({ ...before, [title]: { ...before[title], chooseArr } })),
    [],
  );

  const search = useCallback((keyword: string) => void load(viewed, keyword), [load, viewed]);
  const offer: Offer = def?.load ? (offers[viewed] ?? awaitedOffer) : { choices: def?.choices ?? none };
  return {
    tabs,
    visible,
    open: () => setVisible(true),
    close,
    badge: tabs.filter((tab) => countOf(tab) > 0).length,
    values: (scope = 'all') =>
      Object.fromEntries(
        tabs
          .filter(({ title }, index) => kept[title] || !defs[index]?.unset)
          .map((tab) => [tab.title, scope === 'all' || kept[tab.title]?.viewed ? valuesOf(tab) : []]),
      ) as Chosen<Title>,
    records: <Row extends Choice>(title: Title) =>
      (tabs.find((tab) => tab.title === title)?.chooseArr ?? []).filter(
        (chosen): chosen is Row => typeof chosen === 'object',
      ),
    choose,
    modal: { visible, tabs, data: offer.choices, missing: offer.missing, close, onSearch: search },
  };
}
