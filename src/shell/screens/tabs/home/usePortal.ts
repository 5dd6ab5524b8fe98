import { useCallback, useEffect, useState } from 'react';
import { apiRequest } from '@/core/api';
import { getLoginState } from '@/core/login';
import type { Banner, Headline } from '../../../contract';

const firstRows = (pageSize: number) => ({ currentPage: 1, pageSize });

/** Everything the portal shows. A part whose load fails stays as it was. */
export function usePortal() {
  const [banners, setBanners] = useState<Banner[]>([]);
  const [notices, setNotices] = useState<Headline[]>([]);
  const [announcements, setAnnouncements] = useState<Headline[]>([]);
  const [news, setNews] = useState<Headline[]>([]);
  const [refreshing, setRefreshing] = useState(false);

  const load = useCallback(async () => {
    void apiRequest('/app/portal/home/notice/list', firstRows(3)).then(({ code, item }) => {
      if (code === 0) setNotices(item?.list ?? []);
    });
    if (getLoginState().login.companyId) {
      void apiRequest('/business/circle/supplier/announcement/list', {
        ...firstRows(5),
        supplierId: null,
        readStatus: 0,
      }).then(({ code, item }) => {
        if (code === 0) setAnnouncements(item?.list ?? []);
      });
    } else setAnnouncements([]);
    void apiRequest('/app/portal/home/information/list', firstRows(3)).then(({ code, item }) => {
      if (code === 0) setNews(item?.list ?? []);
    });
    const { code, item } = await apiRequest('/app/portal/home/banner/list', { client: 'mobile_client' });
    if (code === 0) setBanners(item ?? []);
    setRefreshing(false);
  }, []);

  useEffect(() => {
    void load();
  }, [load]);

  const refresh = () => {
    setRefreshing(true);
    void load();
  };
  return { banners, notices, announcements, news, refreshing, refresh };
}
