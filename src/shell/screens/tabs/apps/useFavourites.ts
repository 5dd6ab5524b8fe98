import { useCallback, useEffect, useState } from 'react';
import { getLoginState, signInTried, useRefresh } from '@/core/login';
import { toast } from '@/core/ui';
import type { AppMenuEntry } from '../../../rules/menuCatalogue';
import { askToSignIn } from '../../menu/askToSignIn';
import { loadFavourites } from '../../menu/favourites';
import { useGrants } from '../../menu/useGrants';
import { useUserChange } from '../../menu/useUserChange';

/** What the user put on his applications tab, as far as the service still grants it. */
export function useFavourites() {
  const [favourites, setFavourites] = useState<readonly AppMenuEntry[]>();
  const { loading, load } = useGrants();

  const refresh = useCallback(async () => {
    const { code, msg, granted, newest } = await load();
    if (!newest) return;
    if (code !== 0) toast.fail(msg ?? '');
    setFavourites(code === 0 ? await loadFavourites(granted, true) : []);
  }, [load]);

  const reload = useCallback(() => {
    if (getLoginState().logined) void refresh();
    else {
      if (signInTried()) setFavourites([]);
      askToSignIn();
    }
  }, [refresh]);

  useEffect(reload, [reload]);
  useUserChange(reload);
  useRefresh('应用', reload);
  return { favourites, loading, refresh: reload };
}
