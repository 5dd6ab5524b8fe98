import { defineRoutes } from '@/core/nav';

declare module '@/core/refresh' {
  interface RefreshNames {
    /** A message was read. */
    消息: true;
  }
}

declare module '@/core/nav' {
  interface RouteParams {
    /**
     * `type` 1: the user may not go back before he is signed in. `refresh` runs once after he signed in by hand.
     * `overSheet`: a sheet is open on the screen below, and stays so.
     */
    登录: { type?: 0 | 1; refresh?: () => void; overSheet?: true } | undefined;
    忘记密码: undefined;
    修改密码: undefined;
    注册: undefined;
    开通企业: undefined;
    我的消息: undefined;
    个人中心: undefined;
    账号与安全: undefined;
    增值服务: undefined;
    我的账户: undefined;
    /** 0 edits the profile, 1 submits the check of the person's identity. */
    个人信息编辑: { type: 0 | 1 };
    企业信息: undefined;
    企业信息编辑: object | undefined;
    企业认证: object | undefined;
    /** `refreshTTTCount` is called when the text is left. */
    用户协议: { refreshTTTCount?: () => void } | undefined;
    服务介绍: undefined;
  }
}

export const accountRoutes = defineRoutes([
  { name: '登录', header: false, params: 'top', screen: () => import('./screens/signIn/LoginScreen') },
  { name: '忘记密码', screen: () => import('./screens/newPassword/ForgotPasswordScreen') },
  { name: '修改密码', screen: () => import('./screens/newPassword/ChangePasswordScreen') },
  { name: '注册', header: false, screen: () => import('./screens/RegisterScreen') },
  { name: '开通企业', screen: () => import('./screens/OpenEnterpriseScreen') },
  { name: '我的消息', screen: () => import('./screens/MessageListScreen') },
  { name: '个人中心', screen: () => import('./screens/PersonalCentreScreen') },
  { name: '账号与安全', header: false, screen: () => import('./screens/AccountSecurityScreen') },
  { name: '增值服务', header: false, screen: () => import('./screens/AccountSecurityScreen') },
  { name: '我的账户', screen: () => import('./screens/profile/MyAccountScreen') },
  {
    name: '个人信息编辑',
    title: '编辑和认证',
    params: 'top',
    screen: () => import('./screens/profile/ProfileEditScreen'),
  },
  { name: '企业信息', screen: () => import('./screens/company/CompanyInfoScreen') },
  { name: '企业信息编辑', screen: () => import('./screens/company/CompanyInfoEditScreen') },
  { name: '企业认证', screen: () => import('./screens/company/CompanyVerificationScreen') },
  { name: '用户协议', screen: () => import('./screens/legal/UserAgreementScreen') },
  { name: '服务介绍', screen: () => import('./screens/legal/ServiceIntroductionScreen') },
]);
