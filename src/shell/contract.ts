import type { Call, PageResult, Paging } from '@/core/api';
import type { NumberLike } from '@/core/numbers';
import type { ServerMenuItem } from './rules/extendCatalogue';
import type { Figures } from './rules/rewards';

type Nothing = Record<string, never>;

export interface Banner {
  id: number;
  /** Relative to the image server. */
  url: string;
}

/** A notice, a news article or a supplier's announcement in a list. */
export interface Headline {
  id: number;
  title: string;
  startDate: string;
}

export interface ClientRelease {
  versionNumber?: string;
}

/** Both 0, as texts: all rows. */
type AllRows = Record<'currentPage' | 'pageSize', string>;

declare module '@/core/api' {
  interface ServiceContract {
    '/portal/menu/app/menus': Call<Nothing, ServerMenuItem[]>;
    /** The body is the client's kind: 2 for phones. */
    '/system/version/release/num': Call<number, ClientRelease>;

    '/app/portal/home/banner/list': Call<{ client: 'mobile_client' }, Banner[]>;
    '/app/portal/home/notice/list': Call<Paging, PageResult<Headline>>;
    '/app/portal/home/information/list': Call<Paging, PageResult<Headline>>;

    '/excitation/statistic/today/estimate/data/permission/1': Call<undefined, Figures>;
    '/excitation/statistic/today/estimate/data/permission/2': Call<undefined, Figures>;
    '/excitation/statistic/today/estimate/data/permission/3': Call<undefined, Figures>;
    '/excitation/statistic/month/data/permission': Call<undefined, Figures>;
    '/excitation/statistic/today/estimate/data/permission/detail/1': Call<AllRows, Figures[]>;
    '/excitation/statistic/today/estimate/data/permission/detail/2': Call<AllRows, Figures[]>;
    '/excitation/statistic/today/estimate/data/permission/detail/3': Call<AllRows, Figures[]>;
    '/excitation/statistic/month/data/permission/detail': Call<AllRows, Figures[]>;

    '/app/general/not/audit/get': Call<Nothing, Record<string, NumberLike>>;
  }
}
