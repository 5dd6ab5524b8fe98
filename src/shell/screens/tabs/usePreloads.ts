import { useCallback, useEffect, useRef } from 'react';
import { preloadRoutes, preloadScreens, type RouteName, type RouteRow } from '@/core/nav';
import { quietMs } from '../frame/LazyScreen';
import { storedFavourites } from '../menu/favourites';
import { useUserChange } from '../menu/useUserChange';

/** Fetches the code of the other tabs and of the user's favourites once the first screen has come to rest. */
export function usePreloads(tabs: readonly RouteRow['screen'][]): void {
  const quiet = useRef<ReturnType<typeof setTimeout> | undefined>(undefined);
  const preload = useCallback(async () => {
    await preloadScreens(tabs);
    const favourites = await storedFavourites();
    await preloadRoutes(favourites.flatMap(({ name }) => (name ? [name as RouteName] : [])));
  }, [tabs]);
  const preloadLater = useCallback(() => {
    clearTimeout(quiet.current);
    quiet.current = setTimeout(preload, quietMs);
  }, [preload]);
  useEffect(() => {
    preloadLater();
    return () => clearTimeout(quiet.current);
  }, [preloadLater]);
  useUserChange(preloadLater);
}
