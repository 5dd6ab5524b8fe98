import { useCallback, useEffect, useRef, useState } from 'react';
import { type ApiResult, apiRequest, untilReached } from '@/core/api';
import { getLoginState, signInTried } from '@/core/login';
import { useRefresh } from '@/core/refresh';
import { toast } from '@/core/ui';
import { useNewDay } from '@/core/useNewDay';
import { useNewest } from '@/core/useNewest';
import { type FigureReplies, type Figures, salesRows } from '../../../rules/rewards';
import { useUserChange } from '../../menu/useUserChange';

const today = '/excitation/statistic/today/estimate/data/permission';
const month = '/excitation/statistic/month/data/permission';
const allRows = { currentPage: '0', pageSize: '0' };
const pages = [
  ['today', [`${today}/1`, `${today}/2`, `${today}/3`]],
  ['month', [month]],
] as const;

interface IncentiveFigures {
  today: FigureReplies;
  month: FigureReplies;
}

/** The rows by salesman behind the figures. */
interface DetailRows {
  today?: Figures[];
  month?: Figures[];
  firstLoad?: Promise<void>;
}

const unknown: IncentiveFigures = { today: [undefined, undefined, undefined], month: [undefined] };
const none: IncentiveFigures = { today: [{}, {}, {}], month: [{}] };

/** A refused reply leaves what was there: figures that nobody knows are not 0. */
const newer = ({ code, item }: ApiResult<Figures>, old?: Figures) => (code === 0 ? (item ?? {}) : old);

async function loadRows(own: DetailRows): Promise<void> {
  const first = await apiRequest(`${today}/detail/1`, allRows);
  const second = await apiRequest(`${today}/detail/2`, allRows);
  const third = await apiRequest(`${today}/detail/3`, allRows);
  own.today = [...salesRows(first.item ?? []), ...(second.item ?? []), ...(third.item ?? [])];
  const whole = await apiRequest(`${month}/detail`, allRows);
  own.month = (whole.code === 0 ? whole.item : own.month) ?? [];
}

/** The incentive figures of the company's salesmen. They are emptied when the user signs out. */
export function useFigures() {
  const [figures, setFigures] = useState(unknown);
  const rows = useRef<DetailRows>({});
  const begin = useNewest();

  const load = useCallback(() => {
    const isNewest = begin();
    if (!getLoginState().login.companyId) {
      if (signInTried()) setFigures(none);
      return;
    }
    for (const [page, paths] of pages)
      paths.forEach(async (path, part) => {
        const reply = await untilReached(() => apiRequest(path), isNewest);
        if (!isNewest()) return;
        setFigures((old) => ({
          ...old,
          [page]: old[page].map((had, place) => (place === part ? newer(reply, had) : had)),
        }));
      });
    const loading = loadRows(rows.current);
    rows.current.firstLoad ??= loading;
  }, []);

  useEffect(load, [load]);
  useRefresh('应用', load);
  useNewDay(load);
  useUserChange(() => {
    setFigures(unknown);
    rows.current = {};
    load();
  });

  /** The rows as they are here, which is quick once any have come; newer ones are fetched for the next press. */
  const rowsOf = async (part: 'today' | 'month') => {
    const own = rows.current;
    if (own[part]) void loadRows(own);
    else {
      const loaded = toast.blocking();
      await (own.firstLoad ?? loadRows(own));
      loaded();
    }
    return own[part] ?? [];
  };
  return { figures, rowsOf };
}
