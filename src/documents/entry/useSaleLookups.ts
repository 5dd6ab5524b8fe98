import { useCallback, useEffect, useRef, useState } from 'react';
import { type ApiResult, apiRequest } from '@/core/api';
import type { Check } from '@/core/forms';
import { useAnyAction } from '@/core/login';
import { useLatest } from '@/core/useLatest';
import type { SaleLookups } from '../rules';
import { untilReached } from './untilReached';

const none: SaleLookups = { workers: [], warehouses: [], departments: [], cashAccounts: [] };

/** -1: of every job title. */
const everyTitle = -1;

const requests: { [List in keyof SaleLookups]: () => Promise<ApiResult<SaleLookups[List]>> } = {
  workers: () => apiRequest('/common/company/worker/list/by/jobtitle/type', { jobTitleType: everyTitle }),
  warehouses: () => apiRequest('/common/warehouse/list', {}),
  departments: () => apiRequest('/common/sale/partment/list', {}),
  cashAccounts: async () => {
    const body = { condition: '', currentPage: 1, pageSize: 20 };
    const { item, ...result } = await apiRequest('/company/cash/account/list', body);
    return { ...result, item: item?.list };
  },
};

export interface LoadedLookups extends SaleLookups {
  /** The same check of a save; when it refuses, the lists that stayed empty are asked for again. */
  refilling: (check: Check) => Check;
}

type Arrivals = { [List in keyof SaleLookups]?: (list: SaleLookups[List]) => void };

/** The lists behind a document's header. None waits for another; `arrived` hears each one come. */
export function useSaleLookups(withDepartment: boolean, arrived: Arrivals): LoadedLookups {
  const [lookups, setLookups] = useState(none);
  const latest = useLatest({ lookups, arrived });
  const gone = useRef(false);
  const asked = useRef(new Set<keyof SaleLookups>());

  const load = useCallback(async <List extends keyof SaleLookups>(name: List) => {
    asked.current.add(name);
    const { item } = await untilReached(requests[name], () => !gone.current);
    asked.current.delete(name);
    if (gone.current) return;
    const list = item ?? [];
    setLookups((old) => ({ ...old, [name]: list }));
    latest.current.arrived[name]?.(list);
  }, []);

  const fillEmpty = useCallback(() => {
    const names = Object.keys(requests) as (keyof SaleLookups)[];
    for (const name of names) {
      const needed = name !== 'departments' || withDepartment;
      if (needed && latest.current.lookups[name].length === 0 && !asked.current.has(name)) void load(name);
    }
  }, [load, withDepartment]);

  useEffect(() => {
    gone.current = false;
    fillEmpty();
    return () => {
      gone.current = true;
    };
  }, [fillEmpty]);

  // A sign-in that had expired left the lists empty. Once: a list that asks for a sign-in again would never end it.
  const refilled = useRef(false);
  useAnyAction(({ type }) => {
    if (type !== 'login' || refilled.current) return;
    refilled.current = true;
    fillEmpty();
  });

  const refilling = useCallback(
    (check: Check): Check =>
      () => {
        const problem = check();
        if (problem) fillEmpty();
        return problem;
      },
    [fillEmpty],
  );
  return { ...lookups, refilling };
}
