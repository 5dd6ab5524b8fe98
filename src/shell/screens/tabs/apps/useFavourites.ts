import { useCallback, useEffect, useState } from 'react';
import { getLoginState, signInTried, useAnyAction } from '@/core/login';
import { useShown } from '@/core/nav';
import { useRefresh } from '@/core/refresh';
import { toast } from '@/core/ui';
import { useNewest } from '@/core/useNewest';
import type { AppMenuEntry } from '../../../rules/menuCatalogue';
import { loadFavourites, storedFavourites } from '../../menu/favourites';
import { offerSignIn } from '../../menu/offerSignIn';
import { useGrants } from '../../menu/useGrants';
import { useUserChange } from '../../menu/useUserChange';

/**
 * What the user put on his applications tab, as far as the service still grants it. His choice shows at once; what is
 * no longer granted goes when the service has answered. Without a network nothing is asked and the choice stays.
 */
export function useFavourites() {
  const [favourites, setFavourites] = useState<readonly AppMenuEntry[]>();
  const [refused, setRefused] = useState(false);
  const { loading, load } = useGrants();
  const begin = useNewest();
  const shown = useShown();

  const reload = useCallback(async () => {
    const isNewest = begin();
    // Somebody else may have signed in while storage or service were asked.
    const show = (entries: readonly AppMenuEntry[], failed = false) => {
      if (!isNewest()) return;
      setFavourites(entries);
      setRefused(failed);
    };
    const { logined, offlineStatus } = getLoginState();
    if (!logined) {
      if (signInTried()) show([]);
      // Whoever signs out on another screen wants to be left alone.
      if (shown()) offerSignIn();
      return;
    }
    show(await storedFavourites());
    if (offlineStatus === 0) return;
    const { code, msg, granted } = await load();
    if (!isNewest()) return;
    if (code === 0) {
      show(await loadFavourites(granted, true));
      return;
    }
    toast.fail(msg ?? '');
    show([], true);
  }, [load, shown]);

  useEffect(() => {
    void reload();
  }, [reload]);
  useUserChange(reload);
  useAnyAction(({ type }) => {
    if (type === 'setOfflineStatus') void reload();
  });
  useRefresh('应用', reload);
  return { favourites, refused, loading, reload };
}
