import type { ComponentType } from 'react';
import { areaOf, type RouteName, type RouteRow, routeRow } from './routes';

type Load = RouteRow['screen'];

const loaded = new Map<Load, ComponentType>();

/** The screen, once its code is there. */
export const loadedScreen = (load: Load): ComponentType | undefined => loaded.get(load);

export async function fetchScreen(load: Load): Promise<ComponentType> {
  const { default: screen } = await load();
  loaded.set(load, screen);
  return screen;
}

const idle = () =>
  new Promise<unknown>((resolve) =>
    // Safari has no word for it.
    'requestIdleCallback' in globalThis ? requestIdleCallback(resolve) : setTimeout(resolve, 100),
  );

/** Fetches the code of screens one by one, so that whatever the user does meanwhile goes first. */
export async function preloadScreens(loads: readonly Load[]): Promise<void> {
  for (const load of loads) {
    if (loaded.has(load)) continue;
    await idle();
    // Without a network nothing is lost: the screen tries again when it is opened.
    await fetchScreen(load).catch(() => undefined);
  }
}

/** Fetches the code of routes that the user will want next, or will want without a network. */
export function preloadRoutes(names: readonly RouteName[]): Promise<void> {
  return preloadScreens(names.flatMap((name) => routeRow(name)?.screen ?? []));
}

/** From a list one goes on to its details and editors: the rest of its area follows the screen that was opened. */
export function preloadNext(opened: Load): Promise<void> {
  return preloadScreens(areaOf(opened).map(({ screen }) => screen));
}
