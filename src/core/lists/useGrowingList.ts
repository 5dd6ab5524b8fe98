import { useCallback, useEffect, useRef, useState } from 'react';
import type { PageResult } from '../api/contract';
import { pageSizefiftyNum } from '../constants';
import { useWhenShown } from '../nav';
import { trimSpace } from '../numbers';
import { type RefreshName, useRefresh } from '../refresh';
import { mayGrow, type NextSize, nextSize, sizeAfterPull } from './growth';
import type { GrowingListConfig, ListBehaviour, LoadCause } from './listConfig';
import { useListPages } from './useListPages';

export interface GrowingList<Row> {
  rows: Row[];
  total: number;
  /** The number of rows asked for so far. */
  size: number;
  loading: boolean;
  /** True once a first answer came. */
  answered: boolean;
  /** The search and filters that the rows answer. */
  question: string;
  /** The service's own words when the last load was refused, else empty. */
  refusedText: string;
  text: string;
  setText: (text: string) => void;
  /** Searches with the text typed, or with the one given. */
  submit: (text?: string) => void;
  /** Loads again at the length reached. Tells the rows, or nothing when it was refused or overtaken by another load. */
  reload: () => Promise<Row[] | undefined>;
  /** Loads again from the first length. */
  restart: () => void;
  grow: () => void;
  growsAtEnd: boolean;
  /** A longer list would show more rows. */
  more: boolean;
  /** What pulling the list down does; nothing where a pull has no effect. */
  pull: (() => void) | undefined;
  /** Takes rows off the screen that the service no longer has, without a load. */
  drop: (gone: (row: Row) => boolean) => void;
  /** Shows what the service has just stored, without a load. */
  change: (next: (rows: Row[]) => Row[]) => void;
}

const typingPause = 200;
const noEvents: readonly RefreshName[] = [];
const usualSearch: ListBehaviour['search'] = { on: 'submit', trim: true, size: 'keep' };

/** A list that is searched, filtered and grows on demand. */
export function useGrowingList<Row, Filters = undefined, Item = PageResult<Row>>(
  given: GrowingListConfig<Row, Filters, Item>,
): GrowingList<Row> {
  const config = { search: usualSearch, ...given };
  const { start = pageSizefiftyNum, step = start, hold = false, ready = true } = config;
  const { growWhile = 'total>size', growOn = 'end', pull: pullRule = 'reload' } = config;
  const append = config.pages === 'append';

  const [text, setTypedText] = useState('');
  const { shown, current, latest, asked, request, change } = useListPages(config, start);
  const typing = useRef<ReturnType<typeof setTimeout> | undefined>(undefined);

  const ask = useCallback(
    (rule: NextSize, cause: LoadCause) => {
      const reached = { size: asked.current, total: current().total };
      return request(nextSize(reached, rule, { start, step }), cause);
    },
    [request, asked, current, start, step],
  );
  const reload = useCallback(() => ask('keep', 'reload'), [ask]);
  const restart = useCallback(() => void ask('restart', 'reload'), [ask]);

  const grow = useCallback(() => {
    const now = current();
    if (now.loading || !now.answered) return;
    if (append) {
      if (now.total > now.size * now.page) void request(now.size, 'growth', now.page + 1);
    } else if (mayGrow(now, growWhile)) void ask('grow', 'growth');
  }, [append, growWhile, current, request, ask]);

  const growsByPull = growOn === 'pull' || growOn === 'both';
  const pull = () => {
    if (growsByPull && mayGrow(current(), growWhile)) return grow();
    const next = sizeAfterPull(growsByPull ? 'reload' : pullRule, asked.current !== start);
    if (next) void ask(next, 'pull');
  };

  /** The text of the newest search. */
  const sought = useRef('');
  const search = useCallback(
    (size: NextSize, onlyNew = false) => {
      const { text: typed, config: now } = latest.current;
      const wanted = now.search?.trim ? (trimSpace(typed) ?? '') : typed;
      if (onlyNew && wanted === sought.current) return;
      sought.current = wanted;
      void ask(size, 'search');
    },
    [ask, latest],
  );

  const submit = useCallback(
    (given?: string) => {
      clearTimeout(typing.current);
      if (given !== undefined) {
        latest.current.text = given;
        setTypedText(given);
      }
      const { size = 'restart', submitSize = size } = latest.current.config.search ?? {};
      search(submitSize);
    },
    [search, latest],
  );

  const setText = useCallback(
    (typed: string) => {
      latest.current.text = typed;
      setTypedText(typed);
      clearTimeout(typing.current);
      const { on, size = 'restart' } = latest.current.config.search ?? {};
      if (on === 'key') typing.current = setTimeout(() => search(size, true), typingPause);
    },
    [search, latest],
  );

  const drop = useCallback(
    (gone: (row: Row) => boolean) => change((rows) => rows.filter((row) => !gone(row))),
    [change],
  );

  const filterText = JSON.stringify(config.filters);
  useEffect(() => {
    latest.current.filters = filterText === undefined ? undefined : JSON.parse(filterText);
    if (ready && !hold) void reload();
  }, [ready, hold, filterText, latest, reload]);
  useEffect(() => () => clearTimeout(typing.current), []);
  useRefresh(config.events ?? noEvents, reload);
  // What was sent without an answer may stand here, and the user is told to look before he sends it once more.
  const whenShown = useWhenShown();
  useRefresh('没有答复的提交', () => whenShown(() => void reload()));

  const size = shown.size * shown.page;
  return {
    ...shown,
    size,
    text,
    setText,
    submit,
    reload,
    restart,
    grow,
    growsAtEnd: growOn === 'end' || growOn === 'both',
    more: growOn !== 'never' && shown.total > size,
    pull: growsByPull || pullRule !== 'none' ? pull : undefined,
    drop,
    change,
  };
}
