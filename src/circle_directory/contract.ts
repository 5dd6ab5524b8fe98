/*
 * Adds this feature's service paths to the shared `ServiceContract`, giving each path the type of
 * its request and of its answer. It holds types only and leaves nothing at run time. Row and
 * detail types come mostly from the rules, and two of the save paths take their body type from the
 * function that builds it, so a change to `announcementBody` or `merchantBody` changes the
 * contract with it.
 */
import type { Call, PageResult, Paging, Posting } from '@/core/api';
import type { announcementBody, CircleAnnouncement } from './rules/announcement';
import type { SearchCertificateRow, SearchMerchantRow, SearchProductRow } from './rules/homeSearch';
import type {
  BoughtMerchantInfo,
  FollowedMerchant,
  FoundGoods,
  FoundMerchant,
  LocalDistributor,
  MerchantInfo,
  PublishedMerchant,
  RatedMerchant,
} from './rules/merchant';
import type { merchantBody } from './rules/merchantForm';
import type { Article, InvestmentPost, OwnInvestment, OwnRecruitment, RecruitmentPost } from './rules/posts';
import type { Rating } from './rules/rating';

/**
 * Only `condition` and `pageSize` are free. The page is the first, as text or number, and the
 * dates and the status must be sent, as empty texts.
 */
interface OwnPostsQuery {
  condition: string;
  currentPage: '1' | 1;
  pageSize: number;
  startDate: '';
  endDate: '';
  status: '';
}

/**
 * The body is an array of exactly one id: `[7]` fits, while `7`, `[]` and `[7, 8]` don't compile.
 * The answer carries null.
 */
type Deleted = Call<readonly [id: number], null>;

/** `location` is a position text, empty where the user can't be found. */
type SearchHere = Paging & { kw: string; location: string };

/**
 * The imports above make this file a module, so the block merges into the existing '@/core/api'
 * instead of declaring a module of that name.
 */
declare module '@/core/api' {
  // The keys are exact path texts, and spellings such as `anouncement`, `eveluation` and `cancle`
  // are part of them: a respelt key is another path. Answers differ in shape too: the company
  // search gives a bare array, while the product search beside it gives a `PageResult`, so code
  // that reads one can't read the other.
  interface ServiceContract {
    '/app/portal/index/search/products': Call<SearchHere, PageResult<SearchProductRow>>;
    '/app/portal/index/search/company/list': Call<SearchHere, SearchMerchantRow[]>;
    '/portal/index/search/cert/goods/list': Call<Paging & { kw: string }, PageResult<SearchCertificateRow>>;

    '/portal/index/investment/list': Call<
      Paging & { kw: string },
      PageResult<{ id: number; title: string; companyName?: string; lastTime?: string }>
    >;
    '/portal/index/recruit/list': Call<
      Paging & { kw: string },
      PageResult<{ id: number; title: string; responsibility?: string; company?: string; time?: string }>
    >;
    '/portal/index/notice/list': Call<Paging, PageResult<Article>>;
    '/portal/index/information/list': Call<Paging, PageResult<Article>>;
    '/portal/index/notice/detail': Call<{ id?: number }, Article>;
    '/portal/index/information/detail': Call<{ id?: number }, Article>;

    '/business/circle/investment/detail': Call<{ id?: number }, InvestmentPost>;
    '/business/circle/recruit/detail': Call<{ id: number | '' }, RecruitmentPost>;
    '/business/circle/investment/list': Call<OwnPostsQuery, PageResult<OwnInvestment>>;
    '/business/circle/recruit/list': Call<OwnPostsQuery, PageResult<OwnRecruitment>>;
    '/business/circle/investment/del': Deleted;
    '/business/circle/recruit/del': Deleted;
    /** Puts a post on top of the portal's list. */
    '/business/circle/recruit/flush': Call<{ id: number }, null>;

    '/business/circle/anouncement/list': Call<Paging & { condition: string }, PageResult<CircleAnnouncement>>;
    '/business/circle/anouncement/detail': Call<{ id?: number }, CircleAnnouncement>;
    '/business/circle/anouncement/save': Posting<ReturnType<typeof announcementBody>, null>;
    '/business/circle/anouncement/del': Deleted;

    '/business/circle/info/search/goods/list': Call<
      Paging & { industryTypeId: ''; condition: string },
      PageResult<FoundGoods>
    >;
    '/business/circle/info/search/merchant/list': Call<
      Paging & {
        /**
         * These five are required strings, so a filter that isn't set still has to be passed as
         * text; leaving one out doesn't compile.
         */
        provinceId: string;
        cityId: string;
        countyId: string;
        industryType: string;
        condition: string;
      },
      PageResult<FoundMerchant>
    >;
    '/business/circle/local/distributor/list': Call<
      { condition: string; currentPage: '1'; pageSize: number },
      PageResult<LocalDistributor>
    >;
    '/business/circle/local/distributor/enter/apply/save': Posting<Record<string, never>, null>;
    '/business/circle/bought/companyinfo/list': Call<
      Paging & { startDate: null; endDate: null; industryId: null; condition: string },
      PageResult<BoughtMerchantInfo>
    >;
    /** `concernedType` 1: may become customers, 2: may become suppliers, 0: others. */
    '/business/circle/follow/list': Call<
      { concernedType: number; condition: ''; currentPage: '1'; industryTypeId: ''; pageSize: number },
      PageResult<FollowedMerchant>
    >;
    '/business/circle/follow/cancle': Deleted;
    '/business/circle/merchant/publish/list': Call<
      Paging & { condition: string; industryType: '' },
      PageResult<PublishedMerchant>
    >;
    /** The body is the telephone number. */
    '/business/circle/merchant/publish/list/by/phone': Call<string, MerchantInfo[]>;
    '/business/circle/merchant/publish/save': Posting<ReturnType<typeof merchantBody>, null>;
    '/business/circle/merchant/publish/del': Deleted;
    '/business/circle/merchant/publish/detail': Call<{ id: number }, MerchantInfo>;
    /** Without a page it answers all ratings. */
    '/business/circle/eveluation/list': Call<Partial<Paging> & { id: number }, RatedMerchant>;
    '/common/business/circle/eveluation/save': Posting<Rating, null>;
  }
}
