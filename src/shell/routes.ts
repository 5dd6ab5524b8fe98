import { defineRoutes } from '@/core/nav';

declare module '@/core/nav' {
  interface RouteParams {
    关于Brisvane: undefined;
    消息详情: { title: string; createdTime: string; content?: string };
    开单设置: undefined;
    编辑应用: undefined;
    待审核: undefined;
    /** The label of a kind of document. */
    待审核列表: { type: string };
    /** `first`: opened by the sign-in, so leaving is asked about. */
    新手指南: { first?: boolean } | undefined;
    /** `refreshTTTCount` is called when the text is left. */
    隐私政策: { refreshTTTCount?: () => void } | undefined;
    协议与隐私: undefined;
  }
}

export const shellRoutes = defineRoutes([
  { name: '导航页', header: false, screen: () => import('./screens/tabs/MainTabsView') },
  { name: '关于Brisvane', screen: () => import('./screens/about/AboutScreen') },
  { name: '消息详情', header: false, screen: () => import('./screens/about/MessageDetailScreen') },
  { name: '开单设置', screen: () => import('./screens/about/OrderEntrySettingsScreen') },
  { name: '编辑应用', screen: () => import('./screens/menu/AppMenuEditScreen') },
  { name: '待审核', screen: () => import('./screens/audit/PendingAuditScreen') },
  { name: '待审核列表', params: 'top', screen: () => import('./screens/audit/PendingAuditListScreen') },
  { name: '新手指南', params: 'top', screen: () => import('./screens/guide/NewUserGuideScreen') },
  { name: '隐私政策', screen: () => import('./screens/legal/PrivacyPolicyScreen') },
  { name: '协议与隐私', screen: () => import('./screens/legal/AgreementsScreen') },
]);
