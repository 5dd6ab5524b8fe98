import { defineRoutes } from '@/core/nav';

declare module '@/core/nav' {
  interface RouteParams {
    /** `type` 1: the user may not go back before he is signed in. `refresh` runs once after he signed in by hand. */
    登录: { type?: 0 | 1; refresh?: () => void } | undefined;
  }
}

export const accountRoutes = defineRoutes([
  {
    name: '登录',
    header: false,
    params: 'top',
    screen: () => import('./screens/signIn/LoginScreen'),
  },
]);
