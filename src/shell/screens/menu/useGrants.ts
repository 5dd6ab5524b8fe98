import { useCallback, useMemo, useState } from 'react';
import { answerCodes, apiRequest, untilReached } from '@/core/api';
import { useNewest } from '@/core/useNewest';
import type { ServerMenuItem } from '../../rules/extendCatalogue';

interface GrantsReply {
  code: number;
  msg?: string;
  items: ServerMenuItem[];
  /** The `url` of every item: what `mayOpen` reads. */
  granted: ReadonlySet<string>;
  /** False when a newer load has been started meanwhile. */
  newest: boolean;
}

const nothing: ReadonlySet<string> = new Set();

/**
 * The functions that the service grants the user. A refused load empties them, a lost answer leaves them. `asksOn` is for
 * screens that show no failure: they ask until the service is reached.
 */
export function useGrants(asksOn = false) {
  const [granted, setGranted] = useState<ReadonlySet<string>>();
  const [loading, setLoading] = useState(false);
  const begin = useNewest();
  const load = useCallback(async (): Promise<GrantsReply> => {
    const isNewest = begin();
    setLoading(true);
    const { code, msg, item } = await untilReached(
      () => apiRequest('/portal/menu/app/menus', {}),
      () => asksOn && isNewest(),
      () => setLoading(false),
    );
    const items = item ?? [];
    const urls = new Set(items.map(({ url }) => url));
    const newest = isNewest();
    if (newest) {
      setLoading(false);
      // Whoever has to sign in first has no answer yet.
      if (code !== answerCodes.notReached) setGranted(code === answerCodes.signedOut ? undefined : urls);
    }
    return { code, msg, items, granted: urls, newest };
  }, [asksOn]);
  /** Nobody is signed in any more. */
  const forget = useCallback(() => {
    begin();
    setLoading(false);
    setGranted(nothing);
  }, []);
  // Before the first answer nobody can say what is missing.
  const answered = granted !== undefined;
  return useMemo(
    () => ({ granted: granted ?? nothing, answered, loading, load, forget }),
    [granted, answered, loading, load, forget],
  );
}
