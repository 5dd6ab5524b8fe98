import type { RouteName, TabName } from '../nav';

/**
 * What is refreshed under a name that is no route. An area adds its names beside its routes:
 * `declare module '@/core/login' { interface RefreshNames { 消息: true } }`
 */
export interface RefreshNames {
  /** After a sign-in by hand. */
  登录成功信息: true;
  /** An announcement of a supplier was opened. */
  供货商公告: true;
  /** Something was sent that the service may have stored without saying so. */
  没有答复的提交: true;
}

/** What may be refreshed: a list or screen by the name of its route, or one of the further names. */
export type RefreshName = RouteName | TabName | (keyof RefreshNames & string);
