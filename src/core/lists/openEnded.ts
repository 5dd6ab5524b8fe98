import type { ApiResult, PageResult } from '../api';

/** A page of a list that the service does not count: a full one may go on. */
export function openEnded<Row>({ item = [], ...answer }: ApiResult<Row[]>, size: number) {
  const total = item.length < size ? item.length : size + 1;
  return { ...answer, item: { list: item, total } } satisfies ApiResult<PageResult<Row>>;
}
