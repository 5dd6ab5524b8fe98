import { useCallback, useEffect, useState } from 'react';
import { type ApiResult, apiRequest, type PageResult } from '@/core/api';
import { getLoginState } from '@/core/login';
import type { Banner, Headline } from '../../../contract';

interface Headlines {
  notices: Headline[];
  announcements: Headline[];
  news: Headline[];
  /** Nothing could be loaded. */
  refused: boolean;
}

const none: Headlines = { notices: [], announcements: [], news: [], refused: false };

const firstRows = (pageSize: number) => ({ currentPage: 1, pageSize });

const newer = ({ code, item }: ApiResult<PageResult<Headline>>, old: Headline[]) =>
  code === 0 ? (item?.list ?? []) : old;

/** Everything the portal shows, undefined before the first answer. A part whose load fails stays as it was. */
export function usePortal() {
  const [banners, setBanners] = useState<Banner[]>();
  const [headlines, setHeadlines] = useState<Headlines>();
  const [refreshing, setRefreshing] = useState(false);

  const load = useCallback(async () => {
    // They come into sight together: a late part would push the others from under the user's finger.
    void Promise.all([
      apiRequest('/app/portal/home/notice/list', firstRows(3)),
      getLoginState().login.companyId
        ? apiRequest('/business/circle/supplier/announcement/list', {
            ...firstRows(5),
            supplierId: null,
            readStatus: 0,
          })
        : { code: 0 },
      apiRequest('/app/portal/home/information/list', firstRows(3)),
    ]).then(([notices, announcements, news]) =>
      setHeadlines((old = none) => ({
        notices: newer(notices, old.notices),
        announcements: newer(announcements, old.announcements),
        news: newer(news, old.news),
        refused: notices.code !== 0 && news.code !== 0,
      })),
    );
    const { code, item } = await apiRequest('/app/portal/home/banner/list', { client: 'mobile_client' });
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
  return { banners, headlines, refreshing, refresh };
}
