import { useEffect, useRef } from 'react';
import type { ApiResult, PageResult, Paging } from '@/core/api';
import { pageSizeNum } from '@/core/constants';
import { type GrowingList, type ListBehaviour, quiet, useGrowingList } from '@/core/lists';

export interface Wanted {
  kw: string;
  /** A position text; empty where the user can't be found or need not be. */
  location: string;
}

export interface ResultsProps {
  wanted: Wanted;
  /** How often 搜索 was pressed: each press goes back to the first length. */
  presses: number;
}

/** What was found. The rows stay until another question is answered or refused. */
export function useResults<Row, Item = PageResult<Row>>(
  { wanted, presses }: ResultsProps,
  load: (asked: Paging & Wanted) => Promise<ApiResult<Item>>,
  behaviour?: ListBehaviour,
): GrowingList<Row> {
  const list = useGrowingList<Row, Wanted, Item>({
    load: ({ size, filters }) => load({ currentPage: 1, pageSize: size, ...filters }),
    start: pageSizeNum,
    pull: 'restart',
    filters: wanted,
    ...quiet,
    ...behaviour,
  });
  const { restart } = list;
  const answered = useRef(presses);
  useEffect(() => {
    if (answered.current !== presses) restart();
    answered.current = presses;
  }, [presses, restart]);
  return list;
}
