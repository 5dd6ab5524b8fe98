import { useCallback, useEffect, useState } from 'react';
import { getCurrentPosition, type LocatedFix } from '@/core/position';
import { toast } from '@/core/ui';
import { useNewest } from '@/core/useNewest';

interface Place {
  position?: LocatedFix;
  locating: boolean;
  locate: () => void;
}

/** Where the salesman stood when the list opened, or when he last asked. */
export function usePlace(): Place {
  const [position, setPosition] = useState<LocatedFix>();
  const [locating, setLocating] = useState(true);
  const begin = useNewest();
  const locate = useCallback(async () => {
    const isNewest = begin();
    setLocating(true);
    const found = await getCurrentPosition();
    if (!isNewest()) return;
    if (!found) toast.info('当前位置获取出错,请点击刷新图标重新获取', 1000);
    setPosition(found?.location);
    setLocating(false);
  }, []);
  useEffect(() => {
    void locate();
  }, [locate]);
  return { position, locating, locate };
}
