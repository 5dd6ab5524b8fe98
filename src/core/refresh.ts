import { useAnyAction } from './login/hooks';
import { refreshEvent } from './login/loginReducer';
import { dispatch } from './login/loginStore';
import type { RouteName, TabName } from './nav';

/**
 * What is refreshed under a name that is no route. An area adds its names beside its routes:
 * `declare module '@/core/refresh' { interface RefreshNames { 消息: true } }`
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

/** Tells every screen that shows this data, by convention under the name of its route, to load it again. */
export function refresh(name: RefreshName): void {
  dispatch(refreshEvent(name));
}

/** Runs when one of these names is refreshed. Opening the screen is no refresh: it loads by itself. */
export function useRefresh(
  names: RefreshName | readonly RefreshName[],
  run: (name: RefreshName) => void,
): void {
  useAnyAction((action) => {
    if (action.type !== 'refreshEvent') return;
    const { eventType } = action.payload;
    if (typeof names === 'string' ? names === eventType : names.includes(eventType)) run(eventType);
  });
}
