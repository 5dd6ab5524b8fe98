import { useCallback, useEffect, useRef, useState } from 'react';
import type { ApiResult, PageResult } from '../api/contract';
import { pageSizefiftyNum } from '../constants';
import { useRefresh, useSecondTry } from '../login';
import { trimSpace } from '../numbers';
import { alertBox, toast } from '../ui';
import { type GrowWhile, grownSize, mayGrow, type SearchSize, searchedSize } from './growth';

export interface ListQuery<Filters = unknown> {
  text: string;
  size: number;
  page: number;
  filters: Filters;
}

/** Why a list loads: its filters or its data changed, the user searched, or he wants more rows. */
type LoadCause = 'reload' | 'search' | 'growth';

interface ListPage<Row> {
  rows: Row[];
  total: number;
}

export interface GrowingListConfig<Row, Filters, Item> {
  load: (query: ListQuery<Filters>) => Promise<ApiResult<Item>>;
  /** How the rows lie in the reply; `item.list` and `item.total` unless given. */
  read?: (result: ApiResult<Item>) => ListPage<Row>;
  start?: number;
  step?: number | 'total';
  growOn?: 'end' | 'pull' | 'both' | 'never';
  growWhile?: GrowWhile;
  /** `toggle` goes from the first length to the next, and from any other back to the first. */
  pull?: 'reload' | 'restart' | 'grow' | 'toggle' | 'none';
  search?: { on: 'key' | 'submit'; trim?: boolean; size?: SearchSize };
  /** A change loads the list again; compared by content. */
  filters?: Filters;
  /** True while the filter is open: nothing loads, and one load follows when it closes. */
  hold?: boolean;
  /** False until the list can load at all, for example before a position or a needed choice is there. */
  ready?: boolean;
  refused?: {
    rows?: 'keep' | 'clear';
    show?: 'none' | 'toast' | 'info' | 'alert';
    ms?: number;
    fallback?: string;
  };
  /** Refresh events after which the list loads again at the length it has reached. */
  events?: string | readonly string[];
  /** `grow` asks for one longer page, `append` for the next page. */
  pages?: 'grow' | 'append';
  /** A twin request, such as the sums above the list. */
  onLoad?: (query: ListQuery<Filters>, cause: LoadCause) => void;
}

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
  /** Loads again at the length reached. */
  reload: () => void;
  /** Loads again from the first length. */
  restart: () => void;
  grow: () => void;
  growsAtEnd: boolean;
  /** What pulling the list down does; nothing where a pull has no effect. */
  pull: (() => void) | undefined;
}

interface Shown<Row> extends ListPage<Row> {
  size: number;
  /** The last page read; 1 in lists that grow by one longer page. */
  page: number;
  loading: boolean;
  answered: boolean;
  question: string;
  refusedText: string;
  /** The code of the last load: 0 when it was answered. */
  code: number;
}

const typingPause = 200;
const noEvents: readonly string[] = [];

function readPage<Row>(result: ApiResult<unknown>): ListPage<Row> {
  const page = result.item as Partial<PageResult<Row>> | null | undefined;
  return { rows: page?.list ?? [], total: Number(page?.total ?? 0) };
}

/** A list that grows on demand. Only the reply to the newest request is shown. */
export function useGrowingList<Row, Filters = undefined, Item = PageResult<Row>>(
  config: GrowingListConfig<Row, Filters, Item>,
): GrowingList<Row> {
  const { start = pageSizefiftyNum, step = start, hold = false, ready = true } = config;
  const growWhile = config.growWhile ?? 'total>size';
  const growOn = config.growOn ?? 'end';
  const pullRule = config.pull ?? 'reload';
  const append = config.pages === 'append';

  const [text, setTypedText] = useState('');
  const [shown, setShown] = useState<Shown<Row>>({
    rows: [],
    total: 0,
    size: start,
    page: 1,
    loading: false,
    answered: false,
    question: '',
    refusedText: '',
    code: 0,
  });
  const latest = useRef({ config, shown, text, filters: config.filters });
  useEffect(() => {
    latest.current = { ...latest.current, config, shown };
  });
  /** The length of the newest request. A refused one does not count: what it asked for was never shown. */
  const asked = useRef(start);
  const newest = useRef(0);
  const typing = useRef<ReturnType<typeof setTimeout> | undefined>(undefined);

  const request = useCallback(async (size: number, cause: LoadCause, wantedPage = 1) => {
    const { config: now, text: typed, filters } = latest.current;
    if (now.ready === false || now.hold) return;
    const ticket = ++newest.current;
    const query: ListQuery<Filters> = {
      text: now.search?.trim ? (trimSpace(typed) ?? '') : typed,
      size,
      page: wantedPage,
      filters: filters as Filters,
    };
    asked.current = size;
    setShown((old) => ({ ...old, loading: true }));
    now.onLoad?.(query, cause);
    const result = await now.load(query);
    if (ticket !== newest.current) return;
    if (result.code === 0) {
      const { rows, total } = (now.read ?? readPage<Row>)(result);
      setShown((old) => ({
        rows: wantedPage > 1 ? [...old.rows, ...rows] : rows,
        total,
        size,
        page: wantedPage,
        loading: false,
        answered: true,
        question: JSON.stringify([query.text, filters]),
        refusedText: '',
        code: 0,
      }));
      return;
    }
    const { rows: keep = 'keep', show = 'toast', ms = 2000, fallback = '' } = now.refused ?? {};
    const words = result.msg || fallback;
    asked.current = latest.current.shown.size;
    setShown((old) => ({
      ...old,
      ...(keep === 'clear' && { rows: [], total: 0 }),
      loading: false,
      answered: true,
      refusedText: words || '加载失败',
      code: Number(result.code),
    }));
    if (!words || show === 'none') return;
    if (show === 'alert') alertBox({ text: words });
    else (show === 'info' ? toast.info : toast.fail)(words, ms);
  }, []);

  const reload = useCallback(() => {
    void request(asked.current, 'reload');
  }, [request]);

  const restart = useCallback(() => {
    void request(start, 'reload');
  }, [request, start]);

  const grow = useCallback(() => {
    const { shown: now } = latest.current;
    if (now.loading || !now.answered) return;
    if (append) {
      if (now.total > now.rows.length) void request(now.size, 'growth', now.page + 1);
    } else if (mayGrow(now, growWhile)) void request(grownSize(now, step), 'growth');
  }, [append, growWhile, request, step]);

  const toggle = useCallback(() => {
    const { shown: now } = latest.current;
    void request(now.size === start ? grownSize(now, step) : start, 'reload');
  }, [request, start, step]);

  const submit = useCallback(
    (given?: string) => {
      clearTimeout(typing.current);
      if (given !== undefined) {
        latest.current.text = given;
        setTypedText(given);
      }
      const rule = latest.current.config.search?.size ?? 'restart';
      void request(searchedSize(latest.current.shown, rule, start, step), 'search');
    },
    [request, start, step],
  );

  const setText = useCallback(
    (typed: string) => {
      latest.current.text = typed;
      setTypedText(typed);
      clearTimeout(typing.current);
      if (latest.current.config.search?.on === 'key') typing.current = setTimeout(submit, typingPause);
    },
    [submit],
  );

  const filterText = JSON.stringify(config.filters);
  useEffect(() => {
    latest.current.filters = filterText === undefined ? undefined : JSON.parse(filterText);
    if (ready && !hold) reload();
  }, [ready, hold, filterText, reload]);
  useEffect(
    () => () => {
      clearTimeout(typing.current);
      newest.current += 1;
    },
    [],
  );
  useRefresh(config.events ?? noEvents, reload);
  useSecondTry(shown.code, reload);

  const pulls = { reload, restart, grow, toggle, none: undefined };
  return {
    ...shown,
    size: shown.size * shown.page,
    text,
    setText,
    submit,
    reload,
    restart,
    grow,
    growsAtEnd: growOn === 'end' || growOn === 'both',
    pull: growOn === 'pull' || growOn === 'both' ? grow : pulls[pullRule],
  };
}
