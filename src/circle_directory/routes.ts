/*
 * Describes the feature's routes twice: `RouteParams` gives the type of the parameters for a name,
 * and `directoryRoutes` links names to screens at run time. The two are tied by the name, so
 * adding or renaming a route in the table means changing both together. Each screen sits behind an
 * import function, so its module is loaded when that function is called rather than with this
 * table.
 */
import { defineRoutes } from '@/core/nav';
import type { SearchScope } from './screens/search/ScopedSearch';

declare module '@/core/nav' {
  // A name with `undefined` takes no parameters; one with a union that includes it may be opened
  // with or without them.
  interface RouteParams {
    更多招商: undefined;
    /**
     * `招商详情` and `招商详情(商圈)` take the same parameters but open different screens, so mixing them up
     * still compiles. The same goes for the pairs of 招聘详情 and 公告详情.
     */
    招商详情: { id: number };
    更多招聘: undefined;
    招聘详情: { id: number };
    更多公告: undefined;
    公告详情: { id: number };
    更多资讯: undefined;
    资讯详情: { id: number };
    招商招聘: undefined;
    '招商详情(商圈)': { id: number };
    '招聘详情(商圈)': { id: number };
    我的公告: undefined;
    '公告详情(商圈)': { id: number };
    /** `id` 0: a new one. */
    新增公告: { id: number };
    首页搜索页: { selectedValue?: SearchScope; searchVal?: string } | undefined;
    找产品: undefined;
    找经销商: undefined;
    本地经销商: undefined;
    我的购买记录: undefined;
    我的关注: undefined;
    /** `id`: of what the company has published. `title` for those who don't follow it. */
    我的关注详情: { id: number; title?: string };
    我的关注评分: { id: number };
    /** Opens on the list of its screens' names below, or on the one given. */
    商圈模块: { screen: '商户信息列表' } | { screen: '商户评价信息'; params: { key: number } } | undefined;
    /**
     * This name and the three after it have parameters here but no entry of their own in
     * `directoryRoutes`. 商圈模块 has the entry there, and its `screen` parameter can name 商户信息列表 or
     * 商户评价信息.
     */
    商户信息列表: undefined;
    商户信息详情: { key: number };
    商户评价信息: { key: number };
    /** `id` 0: a new one. */
    发布商户信息: { id: number; type: number };
  }
}

export const directoryRoutes = defineRoutes([
  { name: '更多招商', screen: () => import('./screens/portal/PortalInvestmentListScreen') },
  { name: '招商详情', screen: () => import('./screens/portal/PortalInvestmentDetailScreen') },
  { name: '更多招聘', screen: () => import('./screens/portal/PortalRecruitmentListScreen') },
  { name: '招聘详情', screen: () => import('./screens/portal/PortalRecruitmentDetailScreen') },
  { name: '更多公告', screen: () => import('./screens/portal/PortalNoticeListScreen') },
  { name: '公告详情', screen: () => import('./screens/portal/PortalNoticeDetailScreen') },
  { name: '更多资讯', screen: () => import('./screens/portal/PortalNewsListScreen') },
  { name: '资讯详情', screen: () => import('./screens/portal/PortalNewsDetailScreen') },
  { name: '招商招聘', screen: () => import('./screens/own/MyInvestmentRecruitmentScreen') },
  { name: '招商详情(商圈)', screen: () => import('./screens/own/CircleInvestmentDetailScreen') },
  { name: '招聘详情(商圈)', screen: () => import('./screens/own/CircleRecruitmentDetailScreen') },
  { name: '我的公告', screen: () => import('./screens/own/MyAnnouncementListScreen') },
  { name: '公告详情(商圈)', screen: () => import('./screens/own/CircleAnnouncementDetailScreen') },
  { name: '新增公告', screen: () => import('./screens/own/AnnouncementEntryScreen') },
  { name: '首页搜索页', header: false, screen: () => import('./screens/search/HomeSearchScreen') },
  { name: '找产品', screen: () => import('./screens/merchants/CircleGoodsSearchScreen') },
  { name: '找经销商', screen: () => import('./screens/merchants/MerchantSearchScreen') },
  { name: '本地经销商', screen: () => import('./screens/merchants/LocalDistributorScreen') },
  { name: '我的购买记录', screen: () => import('./screens/merchants/MerchantPurchaseRecordsScreen') },
  {
    name: '商圈模块',
    header: false,
    params: 'top',
    screen: () => import('./screens/directory/MerchantInfoStackScreen'),
  },
  { name: '我的关注', screen: () => import('./screens/follows/MyFollowsScreen') },
  { name: '我的关注详情', screen: () => import('./screens/follows/FollowedMerchantDetailScreen') },
  { name: '我的关注评分', screen: () => import('./screens/follows/FollowedMerchantRatingsScreen') },
]);
