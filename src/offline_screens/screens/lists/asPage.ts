import type { ApiResult, PageResult } from '@/core/api';

/** Rows that come with their number beside them, as lists read them. */
export const asPage = <Row>({
  item,
  total = 0,
  ...result
}: ApiResult<Row[]> & { total?: number }): ApiResult<PageResult<Row>> => ({
  ...result,
  item: { list: item, total },
});
