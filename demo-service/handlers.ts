import type { ApiResult, BodyOf, PageResult, ResultOf, ServicePath } from '../src/core/api/contract';
import type { Company } from './installation';
import type { SampleUser } from './sample/people';

interface OpenContext {
  /** The user's company, for open calls the sample company, as this installation has it: its rows are changed freely. */
  company: Company;
  /** Who is signed in on this installation. */
  user?: SampleUser;
  /** Without a user: nobody is signed in any more. */
  signIn: (user?: SampleUser) => void;
}

export interface Context extends OpenContext {
  user: SampleUser;
}

type Answers<Ctx> = { [P in ServicePath]?: (body: BodyOf<P>, ctx: Ctx) => ResultOf<P> };

/** A handler as the server calls it: the contract has fixed body and reply by then. */
export interface Handler {
  answer: (body: unknown, ctx: Context) => ApiResult;
  open: boolean;
}

function collect(answers: object, open: boolean): Record<string, Handler> {
  return Object.fromEntries(
    Object.entries(answers).map(([path, answer]) => [path, { answer: answer as Handler['answer'], open }]),
  );
}

/** The handlers of several areas. Two areas that answer one path would hide each other's work. */
export function joined(...areas: Record<string, Handler>[]): Record<string, Handler> {
  const all: Record<string, Handler> = {};
  for (const [path, handler] of areas.flatMap(Object.entries<Handler>)) {
    if (all[path]) throw new Error(`${path} is answered by two areas`);
    all[path] = handler;
  }
  return all;
}

/** Calls that need a signed-in user; everybody else gets code 2. */
export const handlers = (answers: Answers<Context>) => collect(answers, false);

/** Calls that anybody may make. */
export const openHandlers = (answers: Answers<OpenContext>) => collect(answers, true);

export const reply = <T>(item?: T, msg?: string): ApiResult<T> => ({ code: 0, msg, item });

/** 1 refuses, 4 names lines to confirm or warns after the save, 11 asks for a resend with the force mark. */
export const refuse = <T>(msg: string, code: 1 | 4 | 11 = 1, item?: T): ApiResult<T> => ({ code, msg, item });

/** One page of a list, as most list calls answer it. */
export function page<Row>(
  rows: readonly Row[],
  { currentPage, pageSize }: { currentPage?: number | string; pageSize?: number | string },
): ApiResult<PageResult<Row>> {
  const size = Number(pageSize) || 30;
  const start = ((Number(currentPage) || 1) - 1) * size;
  return reply({ list: rows.slice(start, start + size), total: rows.length });
}

/** The rows of one page only are made into what the client reads. */
export function pageOf<Row, Shown>(
  rows: readonly Row[],
  paging: { currentPage?: number | string; pageSize: number },
  show: (row: Row) => Shown,
) {
  const { item } = page(rows, paging);
  return reply({ list: (item?.list ?? []).map(show), total: rows.length });
}

/** Deletes a row by its id; false when it is not there. */
export function removeRow(rows: { id: number }[], wanted: number): boolean {
  const place = rows.findIndex(({ id }) => id === wanted);
  if (place >= 0) rows.splice(place, 1);
  return place >= 0;
}

/** True when one of the texts contains what the user typed; nothing typed matches everything. */
export function matches(typed: string | null | undefined, ...texts: (string | null | undefined)[]): boolean {
  const wanted = (typed ?? '').trim().toLowerCase();
  return !wanted || texts.some((text) => text?.toLowerCase().includes(wanted));
}

/** The records whose name, or its Pinyin, contains what the user typed. */
export const named = <Row extends { name: string; pinyin?: string; pyjc?: string }>(
  rows: readonly Row[],
  typed: string | null | undefined,
): Row[] => rows.filter(({ name, pinyin, pyjc }) => matches(typed, name, pinyin, pyjc));
