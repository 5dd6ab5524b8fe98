import { useCallback, useEffect, useState } from 'react';
import { type ApiResult, apiRequest, type PageResult } from '@/core/api';
import { getLoginState, useLogin } from '@/core/login';
import type { Banner, Headline } from '../../../contract';
import { askPortal, firstRows } from './portalRequests';

/** One part of the portal. Its rows are undefined before the first answer. */
interface Section {
  rows?: Headline[];
  refused?: boolean;
}

type SectionName = 'notices' | 'announcements' | 'news';

/** Everything the portal shows; each part as soon as it is there. A part whose load fails stays as it was. */
export function usePortal() {
  const [banners, setBanners] = useState<Banner[]>();
  const [sections, setSections] = useState<Record<SectionName, Section>>({
    notices: {},
    announcements: {},
    news: {},
  });
  const [refreshing, setRefreshing] = useState(false);

  const load = useCallback(async () => {
    const take = async (name: SectionName, reply: Promise<ApiResult<PageResult<Headline>>>) => {
      const { code, item } = await reply;
      const refused = code !== 0;
      setSections((old) => ({
        ...old,
        [name]: { rows: refused ? (old[name].rows ?? []) : (item?.list ?? []), refused },
      }));
    };
    const asked = askPortal();
    void take('notices', asked.notices);
    if (getLoginState().login.companyId) {
      const unread = { ...firstRows(5), supplierId: null, readStatus: 0 } as const;
      void take('announcements', apiRequest('/business/circle/supplier/announcement/list', unread));
    } else setSections((old) => ({ ...old, announcements: {} }));
    void take('news', asked.news);
    const { code, item } = await asked.banners;
    setBanners((old = []) => (code === 0 ? (item ?? []) : old));
    setRefreshing(false);
  }, []);

  useEffect(() => {
    void load();
  }, [load]);

  const refresh = () => {
    setRefreshing(true);
    void load();
  };
  // The announcements are for a company's users, and the tab outlives their sign-out.
  const forCompany = useLogin(({ login }) => Boolean(login.companyId));
  return { banners, ...sections, ...(!forCompany && { announcements: {} }), refreshing, refresh };
}
