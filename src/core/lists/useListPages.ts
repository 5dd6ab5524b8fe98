import { type RefObject, useCallback, useEffect, useRef } from 'react';
import { answerOf } from '../api/answerOf';
import type { ApiResult, PageResult } from '../api/contract';
import { useSecondTry } from '../login';
import { trimSpace } from '../numbers';
import { showAnswer } from '../showAnswer';
import { scrollableAlert, toast } from '../ui';
import { useCurrent } from '../useCurrent';
import { useNewest } from '../useNewest';
import type { GrowingListConfig, ListPage, ListQuery, LoadCause } from './listConfig';

interface Shown<Row> extends ListPage<Row> {
  size: number;
  /** The last page read; 1 in lists that grow by one longer page. */
  page: number;
  loading: boolean;
  answered: boolean;
  question: string;
  /** Those that the rows answer. */
  filters: string | undefined;
  refusedText: string;
  /** The code of the last load: 0 when it was answered. */
  code: number;
}

/** What the next request reads when it goes out. */
interface Latest<Row, Filters, Item> {
  config: GrowingListConfig<Row, Filters, Item>;
  text: string;
  filters: Filters | undefined;
}

interface ListPages<Row, Filters, Item> {
  shown: Shown<Row>;
  /** What is shown, or will be with the next drawing. */
  current: () => Shown<Row>;
  latest: RefObject<Latest<Row, Filters, Item>>;
  /** The length of the newest request. A refused one does not count: what it asked for was never shown. */
  asked: Readonly<RefObject<number>>;
  request: (size: number, cause: LoadCause, wantedPage?: number) => Promise<Row[] | undefined>;
  /** Shows what the service has just stored, without a load. */
  change: (next: (rows: Row[]) => Row[]) => void;
}

function readPage<Row>({ item }: ApiResult<unknown>): ListPage<Row> {
  if (Array.isArray(item)) return { rows: item, total: item.length };
  const page = item as Partial<PageResult<Row>> | null | undefined;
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

/** Rows that a change adds or removes count in the total, too. */
function changed<Row>({ rows, total }: ListPage<Row>, next: (rows: Row[]) => Row[]): ListPage<Row> {
  const after = next(rows);
  return { rows: after, total: total + after.length - rows.length };
}

function once<Row>(rows: Row[], keyOf?: (row: Row) => string): Row[] {
  return keyOf ? [...new Map(rows.map((row) => [keyOf(row), row])).values()] : rows;
}

/** Loads a list, whole or page by page, and keeps what is shown of it. Only the reply to the newest request counts. */
export function useListPages<Row, Filters, Item>(
  config: GrowingListConfig<Row, Filters, Item>,
  start: number,
): ListPages<Row, Filters, Item> {
  const {
    value: shown,
    current,
    change: draw,
  } = useCurrent<Shown<Row>>({
    rows: [],
    total: 0,
    size: start,
    page: 1,
    loading: false,
    answered: false,
    question: '',
    filters: undefined,
    refusedText: '',
    code: 0,
  });
  const latest = useRef<Latest<Row, Filters, Item>>({ config, text: '', filters: config.filters });
  useEffect(() => {
    latest.current = { ...latest.current, config };
  });
  const asked = useRef(start);
  /** What a second try asks for: the newest request, also when an older one was lost. */
  const newest = useRef({ size: start, page: 1 });
  /** Made since the newest request went out. Its answer may not know them yet. */
  const changes = useRef<((rows: Row[]) => Row[])[]>([]);
  const begin = useNewest();

  const request = useCallback(async (size: number, cause: LoadCause, wantedPage = 1) => {
    const { config: now, text: typed, filters } = latest.current;
    if (now.ready === false || now.hold) return undefined;
    const isNewest = begin();
    const query: ListQuery<Filters> = {
      text: now.search?.trim ? (trimSpace(typed) ?? '') : typed,
      size,
      page: wantedPage,
      filters: filters as Filters,
    };
    const question = JSON.stringify([query.text, filters]);
    asked.current = size;
    newest.current = { size, page: wantedPage };
    changes.current = [];
    draw((old) => ({ ...old, loading: true }));
    now.onLoad?.(query, cause);
    const result = await answerOf(() => loadPage(now, query));
    if (!isNewest()) return undefined;
    if (result.code === 0 && result.item) {
      const { rows, total } = result.item;
      const since = changes.current;
      showAnswer(current().rows.length > 0, () =>
        draw((old) => ({
          ...since.reduce(changed, {
            rows: once(wantedPage > 1 ? [...old.rows, ...rows] : rows, now.keyOf),
            total,
          }),
          size,
          page: wantedPage,
          loading: false,
          answered: true,
          question,
          filters: JSON.stringify(filters),
          refusedText: '',
          code: 0,
        })),
      );
      return rows;
    }
    const { show = 'fail', ms, fallback = '' } = now.refused ?? {};
    const { rows = show === 'none' ? 'answer' : 'keep' } = now.refused ?? {};
    const before = current();
    const clears = {
      keep: false,
      clear: true,
      own: before.filters !== JSON.stringify(filters),
      answer: before.question !== question,
    }[rows];
    const words = result.msg || fallback;
    asked.current = before.size;
    if (clears) newest.current.page = 1;
    draw((old) => ({
      ...old,
      ...(clears && { rows: [], total: 0, page: 1 }),
      loading: false,
      answered: true,
      refusedText: words || '加载失败',
      code: result.code,
    }));
    if (!words || show === 'none') return undefined;
    if (show === 'alert') scrollableAlert('警告', words);
    else toast[show](words, ms, isNewest);
    return undefined;
  }, []);

  const change = useCallback((next: (rows: Row[]) => Row[]) => {
    changes.current.push(next);
    draw((old) => ({ ...old, ...changed(old, next) }));
  }, []);

  useSecondTry(shown.code, () => void request(newest.current.size, 'reload', newest.current.page));
  return { shown, current, latest, asked, request, change };
}
