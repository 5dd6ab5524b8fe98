import { useCallback, useEffect, useRef, useState } from 'react';
import { apiRequest } from '@/core/api';
import { getLoginState, useAnyAction, useRefresh } from '@/core/login';
import { type Figures, salesRows } from '../../../rules/rewards';

const today = '/excitation/statistic/today/estimate/data/permission';
const month = '/excitation/statistic/month/data/permission';
const allRows = { currentPage: '0', pageSize: '0' };
const todayParts = [`${today}/1`, `${today}/2`, `${today}/3`] as const;

export interface IncentiveFigures {
  /** One set of figures for each reply. */
  today: readonly Figures[];
  month: readonly Figures[];
}

/** The rows by salesman behind the figures, as far as they are loaded when a figure is pressed. */
export interface DetailRows {
  today: Figures[];
  month: Figures[];
}

const none: IncentiveFigures = { today: [{}, {}, {}], month: [{}] };

/** The incentive figures of the company's salesmen. They are emptied when the user signs out. */
export function useFigures() {
  const [figures, setFigures] = useState(none);
  const rows = useRef<DetailRows>({ today: [], month: [] });

  const loadRows = useCallback(async () => {
    const first = await apiRequest(`${today}/detail/1`, allRows);
    const second = await apiRequest(`${today}/detail/2`, allRows);
    const third = await apiRequest(`${today}/detail/3`, allRows);
    rows.current.today = [...salesRows(first.item ?? []), ...(second.item ?? []), ...(third.item ?? [])];
    const whole = await apiRequest(`${month}/detail`, allRows);
    if (whole.code === 0) rows.current.month = whole.item ?? [];
  }, []);

  const load = useCallback(() => {
    if (!getLoginState().login.companyId) return;
    todayParts.forEach(async (path, part) => {
      const { code, item } = await apiRequest(path);
      if (code !== 0) return;
      setFigures((old) => ({ ...old, today: old.today.with(part, item ?? {}) }));
    });
    void apiRequest(month).then(({ code, item }) => {
      if (code === 0) setFigures((old) => ({ ...old, month: [item ?? {}] }));
    });
    void loadRows();
  }, [loadRows]);

  useEffect(load, [load]);
  useRefresh('应用', load);
  useAnyAction(({ type }) => {
    if (type === 'login') load();
    if (type !== 'logout') return;
    setFigures(none);
    rows.current = { today: [], month: [] };
  });
  return { figures, rows, loadRows };
}
