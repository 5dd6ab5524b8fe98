import { useEffect, useRef, useState } from 'react';
import { toJson } from '@/core/json';
import { readJson, removeStorage, storage } from '@/core/storage';
import { toast } from '@/core/ui';

interface KeptNote {
  visitId?: number;
  note: string;
}

/**
 * What the salesman has noted about the visit in progress. It waits on the device until the visit ends: in between he
 * leaves the screen, and a phone short of memory closes the client while he takes photos.
 */
export function useVisitNote(key: 'visitNote' | 'offlineVisitNote', visitId: number | undefined) {
  const [kept, setKept] = useState<KeptNote>();
  const told = useRef(false);
  useEffect(() => {
    // He may have begun to type meanwhile.
    void readJson<KeptNote>(key).then((stored) => setKept((typed) => typed ?? stored));
  }, [key]);
  const keep = async (next: KeptNote) => {
    try {
      await storage.set(key, toJson(next));
      told.current = false;
    } catch {
      // Once is enough while he types on.
      if (!told.current) toast.fail('手机存储空间不足，备注没有保存在手机上。结束拜访前请不要关闭！', 3000);
      told.current = true;
    }
  };
  return {
    note: kept && kept.visitId === visitId ? kept.note : '',
    setNote: (note: string) => {
      const next = { visitId, note };
      setKept(next);
      void keep(next);
    },
    forget: () => removeStorage(key),
  };
}
