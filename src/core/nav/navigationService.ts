import { CommonActions, createNavigationContainerRef, type ParamListBase } from '@react-navigation/native';

/** Points at whichever navigation container is on screen; code that is no screen reaches routes through it. */
export const navigationRef = createNavigationContainerRef<ParamListBase>();

/** Does nothing while no container is ready. */
export function navigate(name: string, params?: object): void {
  if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.navigate(name, params));
}

/** Replaces everything on the stack by this one route. */
export function reset(name: string, params?: object): void {
  if (navigationRef.isReady()) {
    navigationRef.dispatch(CommonActions.reset({ index: 0, routes: [{ name, params }] }));
  }
}
