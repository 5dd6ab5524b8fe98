import { useCallback, useEffect, useRef, useState } from 'react';
import { type ApiResult, apiRequest, untilReached } from '@/core/api';
import { getLoginState, signInTried } from '@/core/login';
import { useRefresh } from '@/core/refresh';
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

/** For each reply, where the rows by salesman behind its figures come from. */
const details = {
  today: [`${today}/detail/1`, `${today}/detail/2`, `${today}/detail/3`],
  month: [`${month}/detail`],
} as const;
const allDetails = [...details.today, ...details.month];
type DetailPath = (typeof allDetails)[number];

/** Those rows, as far as they have come. */
type DetailRows = Map<DetailPath, Figures[]>;

const unknown: IncentiveFigures = { today: [undefined, undefined, undefined], month: [undefined] };
const none: IncentiveFigures = { today: [{}, {}, {}], month: [{}] };

/** A refused reply leaves what was there: figures that nobody knows are not 0. */
const newer = ({ code, item }: ApiResult<Figures>, old?: Figures) => (code === 0 ? (item ?? {}) : old);

async function loadRows(own: DetailRows, path: DetailPath): Promise<ApiResult<Figures[]>> {
  const answer = await apiRequest(path, allRows);
  const { code, item = [] } = answer;
  if (code === 0) own.set(path, path === details.today[0] ? salesRows(item) : item);
  return answer;
}

/** One after another, until the user signs out: what is asked for nobody brings up the sign-in. */
async function loadAllRows(own: DetailRows): Promise<void> {
  for (const path of allDetails) if (getLoginState().logined) await loadRows(own, path);
}

/** The incentive figures of the company's salesmen. They are emptied when the user signs out. */
export function useFigures() {
  const [figures, setFigures] = useState(unknown);
  const rows = useRef<DetailRows>(new Map());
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
    void loadAllRows(rows.current);
  }, []);

  useEffect(load, [load]);
  useRefresh('应用', load);
  const beginAnew = () => {
    setFigures(unknown);
    rows.current = new Map();
    load();
  };
  // A refused answer would leave those of yesterday, or of the user before.
  useNewDay(beginAnew);
  useUserChange(beginAnew);

  /**
   * The rows as they are here, which is quick once any have come; newer ones are fetched for the next press. Where those
   * behind this reply are missing they are asked for first: nobody knows yet that there are none.
   */
  const rowsOf = async (page: keyof typeof details, part: number): Promise<ApiResult<Figures[]>> => {
    const own = rows.current;
    const path = details[page][part] as DetailPath;
    if (own.has(path)) void loadAllRows(own);
    else {
      const answer = await loadRows(own, path);
      if (answer.code !== 0) return answer;
    }
    return { code: 0, item: details[page].flatMap((one) => own.get(one) ?? []) };
  };
  return { figures, rowsOf };
}
