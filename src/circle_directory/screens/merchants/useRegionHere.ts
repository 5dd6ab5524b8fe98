import { useEffect, useState } from 'react';
import type { RegionChoice } from '@/core/pickers';
import type { GeoPoint } from '@/core/ports';
import { getCurrentPosition } from '@/core/position';
import { toast } from '@/core/ui';

interface RegionHere {
  /** From the province down; empty until it is found or chosen. */
  region: readonly RegionChoice[];
  choose: (region: readonly RegionChoice[]) => void;
  /** Where the user stood when the screen opened. */
  position?: GeoPoint;
  looking: boolean;
}

/** The region where the user stands, unless he chooses another one. */
export function useRegionHere(): RegionHere {
  const [region, choose] = useState<readonly RegionChoice[]>([]);
  const [position, setPosition] = useState<GeoPoint>();
  const [looking, setLooking] = useState(true);
  useEffect(() => {
    let left = false;
    void getCurrentPosition().then((found) => {
      if (left) return;
      const levels = (found?.name ?? []).flatMap((label, level) => {
        const value = found?.code[level];
        return value ? [{ label, value: String(value) }] : [];
      });
      setLooking(false);
      setPosition(found?.location);
      // The user may have chosen meanwhile.
      choose((chosen) => {
        if (chosen.length > 0) return chosen;
        if (levels.length === 0) toast.fail('获取定位失败，请手动选择省市区！', 2000);
        return levels;
      });
    });
    return () => {
      left = true;
    };
  }, []);
  return { region, choose, position, looking };
}
