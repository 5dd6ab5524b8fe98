import { useCallback, useEffect, useRef, useState } from 'react';
import type { RegionChoice } from '@/core/pickers';
import type { GeoPoint } from '@/core/ports';
import { getCurrentPosition } from '@/core/position';
import { toast } from '@/core/ui';

interface RegionHere {
  /** From the province down, without a value where only the name is known; empty until it is found or chosen. */
  region: readonly RegionChoice[];
  choose: (region: readonly RegionChoice[]) => void;
  /** Where the user stood when the screen opened. */
  position?: GeoPoint;
  looking: boolean;
}

/** The region where the user stands, unless he chooses another one. */
export function useRegionHere(): RegionHere {
  const [region, setRegion] = useState<readonly RegionChoice[]>([]);
  const [position, setPosition] = useState<GeoPoint>();
  const [looking, setLooking] = useState(true);
  const chosen = useRef(false);
  const choose = useCallback((own: readonly RegionChoice[]) => {
    chosen.current = true;
    setRegion(own);
  }, []);
  useEffect(() => {
    let left = false;
    void getCurrentPosition().then((found) => {
      if (left) return;
      setLooking(false);
      setPosition(found?.location);
      if (chosen.current) return;
      const { name = [], code = [] } = found ?? {};
      if (name[0]) setRegion(name.map((label, level) => ({ label, value: code[level] ?? '' })));
      if (!code[0]) toast.fail('获取定位失败，请手动选择省市区！', 2000);
    });
    return () => {
      left = true;
    };
  }, []);
  return { region, choose, position, looking };
}
