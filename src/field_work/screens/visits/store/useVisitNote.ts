import { useEffect, useState } from 'react';
import { addStorage, readJson, removeStorage } from '@/core/storage';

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
  useEffect(() => {
    // He may have begun to type meanwhile.
    void readJson<KeptNote>(key).then((stored) => setKept((typed) => typed ?? stored));
  }, [key]);
  return {
    note: kept && kept.visitId === visitId ? kept.note : '',
    setNote: (note: string) => {
      const next = { visitId, note };
      setKept(next);
      addStorage(key, next);
    },
    forget: () => removeStorage(key),
  };
}
