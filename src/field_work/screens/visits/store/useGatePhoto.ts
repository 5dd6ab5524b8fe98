import { useCallback, useEffect, useRef, useState } from 'react';
import { formatNow } from '@/core/dates';
import { busiConfigs } from '@/core/login';
import { useWaitingPhotos } from '@/core/pickers';
import { addStorage, readJson, removeStorage } from '@/core/storage';
import { alertBox } from '@/core/ui';
import { useLatest } from '@/core/useLatest';

interface TakenPhoto {
  /** The key that it waited under for its upload. */
  key: string;
  url: string;
}

export interface GatePhoto {
  /** The company wants to see the door of every store that is visited. */
  needed: boolean;
  /** What is shown: the uploaded photo, or the one that waits for its upload. */
  url?: string;
  take: () => Promise<void>;
  /** The uploaded photo; without one the salesman is asked to take it, or told that it is still on its way. */
  ready: () => Promise<string | undefined>;
}

export function useGatePhoto(customerId: number, visiting: boolean): GatePhoto {
  const needed = Boolean(Number(busiConfigs()?.shootStorefront));
  const [url, setUrl] = useState<string>();
  const uploaded = useRef(url);
  const show = useCallback((photo: string) => {
    uploaded.current = photo;
    setUrl(photo);
  }, []);
  // One that was left over on another day shows nothing of today.
  const key = `gatePhoto-${customerId}-${formatNow('yyyy-MM-dd')}` as const;
  const { waiting, take, send } = useWaitingPhotos<'gate'>(key, {
    keyOf: (gate) => gate,
    enter: async (file) => {
      show(file.url);
      addStorage('takenGatePhoto', { key, url: file.url } satisfies TakenPhoto);
      return { code: 0 };
    },
  });
  useEffect(() => {
    // Whoever looked elsewhere before he began the visit need not take it again.
    void readJson<TakenPhoto>('takenGatePhoto').then((taken) => {
      if (taken?.key === key && !uploaded.current) show(taken.url);
    });
  }, [key, show]);
  useEffect(() => {
    // The next visit needs a photo of its own.
    if (visiting) removeStorage('takenGatePhoto');
  }, [visiting]);
  const latest = useLatest(waiting);
  const photograph = () => take(() => 'gate');
  return {
    needed,
    url: waiting[0]?.file.path ?? url,
    take: photograph,
    ready: async () => {
      await send();
      if (!uploaded.current && latest.current.length === 0)
        alertBox({
          title: '提示',
          text: '开始拜访前请先拍照 ！',
          buttons: [{ text: '取消' }, { text: '拜访拍照', onPress: photograph }],
        });
      return uploaded.current;
    },
  };
}
