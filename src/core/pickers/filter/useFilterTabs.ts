import { useCallback, useEffect, useRef, useState } from 'react';
import { useLatest } from '../../useLatest';
import type { Choice } from '../records';
import type { FilterModalProps } from './FilterModal';
import { completeTabs, countOf, type FilterTab, type FilterValue, valuesOf, viewedTab } from './filterTabs';

export interface FilterTabDef<Title extends string = string> extends FilterTab {
  title: Title;
  /** Fixed choices. */
  choices?: readonly Choice[];
  /** Loads the choices, or nothing to keep the old ones; a tab with a search box asks again with each keyword. */
  load?: (keyword: string) => Promise<readonly Choice[] | undefined>;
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
  data: readonly Choice[];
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

type Kept = Pick<FilterTab, 'chooseArr' | 'choosed' | 'type'> & { viewed?: boolean };

const typingPause = 200;
const none: readonly Choice[] = [];
const noTabs: readonly never[] = [];

/** A screen's filter: what is chosen in each tab, and the choices that the tab in view offers. */
export function useFilterTabs<Title extends string = never>(
  offered: NamedTabs<Title> | undefined,
): FilterTabs<Title> {
  const defs: readonly FilterTabDef<Title>[] = offered ?? noTabs;
  const [kept, setKept] = useState<Record<string, Kept>>({});
  const [loaded, setLoaded] = useState<Record<string, readonly Choice[]>>({});
  /** Tabs whose choices have come, or were refused; a further search takes a tab out until its answer. */
  const [answered, setAnswered] = useState<Record<string, boolean>>({});
  const [visible, setVisible] = useState(false);

  const tabs: FilterTab[] = defs.map(({ choices: _choices, load: _load, unset: _unset, ...tab }) => {
    const { viewed: _viewed, ...own } = kept[tab.title] ?? {};
    return { ...tab, ...own };
  });
  const viewed = viewedTab(completeTabs(tabs))?.title ?? '';
  const def = defs.find(({ title }) => title === viewed);
  const latest = useLatest(defs);

  const newest = useRef<Record<string, number>>({});
  const load = useCallback(async (title: string, keyword: string) => {
    const ticket = (newest.current[title] ?? 0) + 1;
    newest.current[title] = ticket;
    setAnswered((before) => ({ ...before, [title]: false }));
    if (keyword) await new Promise((resolve) => setTimeout(resolve, typingPause));
    if (newest.current[title] !== ticket) return;
    const choices = await latest.current.find((tab) => tab.title === title)?.load?.(keyword);
    if (newest.current[title] !== ticket) return;
    if (choices) setLoaded((before) => ({ ...before, [title]: choices }));
    setAnswered((before) => ({ ...before, [title]: true }));
  }, []);

  // A tab with a search box is loaded by the box itself.
  const loadsOnView = visible && def?.load !== undefined && !def.search;
  useEffect(() => {
    if (loadsOnView) void load(viewed, '');
  }, [loadsOnView, viewed, load]);

  const close = useCallback((changed: FilterTab[], done?: true) => {
    setKept((before) =>
      Object.fromEntries(
        changed.map(({ title, chooseArr, choosed, type }) => [
          title,
          { chooseArr, choosed, type, viewed: choosed || before[title]?.viewed },
        ]),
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
  const data = def?.choices ?? loaded[viewed] ?? none;
  const waiting = def?.load !== undefined && !answered[viewed];
  return {
    tabs,
    data,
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
    modal: { visible, tabs, data, waiting, close, onSearch: search },
  };
}
