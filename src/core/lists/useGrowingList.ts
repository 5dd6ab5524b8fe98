import { useCallback, useEffect, useRef, useState } from 'react';
import { answerOf } from '../api/answerOf';
import type { ApiResult, PageResult } from '../api/contract';
import { pageSizefiftyNum } from '../constants';
import { type RefreshName, useRefresh, useSecondTry } from '../login';
import { trimSpace } from '../numbers';
import { scrollableAlert, toast } from '../ui';
import { mayGrow, type NextSize, nextSize, sizeAfterPull } from './growth';
import type { GrowingListConfig, ListPage, ListQuery, LoadCause } from './listConfig';
import { useSecondLook } from './useSecondLook';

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
  /** A longer list would show more rows. */
  more: boolean;
  /** What pulling the list down does; nothing where a pull has no effect. */
  pull: (() => void) | undefined;
  /** Takes rows off the screen that the service no longer has, without a load. */
  drop: (gone: (row: Row) => boolean) => void;
  /** Shows what the service has just stored, without a load. */
  change: (next: (rows: Row[]) => Row[]) => void;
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
const noEvents: readonly RefreshName[] = [];

function readPage<Row>(result: ApiResult<unknown>): ListPage<Row> {
  const page = result.item as Partial<PageResult<Row>> | null | undefined;
  return { rows: page?.list ?? [], total: Number(page?.total ?? 0) };
}

async function loadPage<Row, Filters, Item>(
  { load, read = readPage<Row> }: GrowingListConfig<Row, Filters, Item>,
  query: ListQuery<Filters>,
): Promise<ApiResult<ListPage<Row>>> {
  const result = await load(query);
  const { code, msg } = result;
  return code === 0 ? { code, item: read(result) } : { code, msg };
}

function once<Row>(rows: Row[], keyOf?: (row: Row) => string): Row[] {
  return keyOf ? [...new Map(rows.map((row) => [keyOf(row), row])).values()] : rows;
}

/** A list that grows on demand. Only the reply to the newest request is shown. */
export function useGrowingList<Row, Filters = undefined, Item = PageResult<Row>>(
  config: GrowingListConfig<Row, Filters, Item>,
): GrowingList<Row> {
  const { start = pageSizefiftyNum, step = start, hold = false, ready = true } = config;
  const { growWhile = 'total>size', growOn = 'end', pull: pullRule = 'reload' } = config;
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
  /** What the last refused request asked for. */
  const missed = useRef({ size: start, page: 1 });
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
    const result = await answerOf(() => loadPage(now, query));
    if (ticket !== newest.current) return;
    if (result.code === 0 && result.item) {
      const { rows, total } = result.item;
      setShown((old) => ({
        rows: once(wantedPage > 1 ? [...old.rows, ...rows] : rows, now.keyOf),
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
    missed.current = { size, page: keep === 'clear' ? 1 : wantedPage };
    setShown((old) => ({
      ...old,
      ...(keep === 'clear' && { rows: [], total: 0, page: 1 }),
      loading: false,
      answered: true,
      refusedText: words || '加载失败',
      code: result.code,
    }));
    if (!words || show === 'none') return;
    if (show === 'alert') scrollableAlert('警告', words);
    else (show === 'info' ? toast.info : toast.fail)(words, ms);
  }, []);

  const ask = useCallback(
    (rule: NextSize, cause: LoadCause) => {
      const reached = { size: asked.current, total: latest.current.shown.total };
      void request(nextSize(reached, rule, { start, step }), cause);
    },
    [request, start, step],
  );
  const reload = useCallback(() => ask('keep', 'reload'), [ask]);
  const restart = useCallback(() => ask('restart', 'reload'), [ask]);

  const grow = useCallback(() => {
    const { shown: now } = latest.current;
    if (now.loading || !now.answered) return;
    if (append) {
      if (now.total > now.size * now.page) void request(now.size, 'growth', now.page + 1);
    } else if (mayGrow(now, growWhile)) ask('grow', 'growth');
  }, [append, growWhile, request, ask]);

  const growsByPull = growOn === 'pull' || growOn === 'both';
  const pull = () => {
    if (growsByPull && mayGrow(latest.current.shown, growWhile)) return grow();
    const next = sizeAfterPull(growsByPull ? 'reload' : pullRule, asked.current !== start);
    if (next) ask(next, 'pull');
  };

  const submit = useCallback(
    (given?: string) => {
      clearTimeout(typing.current);
      if (given !== undefined) {
        latest.current.text = given;
        setTypedText(given);
      }
      ask(latest.current.config.search?.size ?? 'restart', 'search');
    },
    [ask],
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

  const change = useCallback((next: (rows: Row[]) => Row[]) => {
    setShown((old) => {
      const rows = next(old.rows);
      return { ...old, rows, total: old.total + rows.length - old.rows.length };
    });
  }, []);
  const drop = useCallback(
    (gone: (row: Row) => boolean) => change((rows) => rows.filter((row) => !gone(row))),
    [change],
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
  useSecondLook(reload);
  useSecondTry(shown.code, () => void request(missed.current.size, 'reload', missed.current.page));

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
