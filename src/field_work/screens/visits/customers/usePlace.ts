import { useCallback, useEffect, useState } from 'react';
import { fixHere, type LocatedFix, withAddress } from '@/core/position';
import { toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import { useNewest } from '@/core/useNewest';

const unnamed = { province: '', city: '', district: '', address: '' };

interface Place {
  position?: LocatedFix;
  locating: boolean;
  locate: () => void;
}

/** Where the salesman stood when the list opened, or when he last asked. `found` runs each time, be it the same place. */
export function usePlace(found: () => void): Place {
  const [position, setPosition] = useState<LocatedFix>();
  const [locating, setLocating] = useState(true);
  const latest = useLatest(found);
  const begin = useNewest();
  const locate = useCallback(async () => {
    const isNewest = begin();
    setLocating(true);
    const fix = await fixHere();
    if (!isNewest()) return;
    // The distances don't wait for the address.
    setPosition(fix ? { ...unnamed, ...fix } : undefined);
    if (fix) latest.current();
    else toast.info('当前位置获取出错,请点击刷新图标重新获取', 1000);
    const located = fix && (await withAddress(fix));
    if (!isNewest()) return;
    if (located) setPosition(located);
    setLocating(false);
  }, []);
  useEffect(() => {
    void locate();
  }, [locate]);
  return { position, locating, locate };
}
