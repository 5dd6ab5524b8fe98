import { useRef, useState } from 'react';
import { formatNow } from '@/core/dates';
import { busiConfigs } from '@/core/login';
import { useWaitingPhotos } from '@/core/pickers';
import { alertBox } from '@/core/ui';
import { useLatest } from '@/core/useLatest';

export interface GatePhoto {
  /** The company wants to see the door of every store that is visited. */
  needed: boolean;
  /** What is shown: the uploaded photo, or the one that waits for its upload. */
  url?: string;
  take: () => Promise<void>;
  /** The uploaded photo; without one the salesman is asked to take it, or told that it is still on its way. */
  ready: () => Promise<string | undefined>;
}

export function useGatePhoto(customerId: number): GatePhoto {
  const needed = Boolean(Number(busiConfigs()?.shootStorefront));
  const [url, setUrl] = useState<string>();
  const uploaded = useRef(url);
  // One that was left over on another day shows nothing of today.
  const key = `gatePhoto-${customerId}-${formatNow('yyyy-MM-dd')}` as const;
  const { waiting, take, send } = useWaitingPhotos<'gate'>(key, {
    keyOf: (gate) => gate,
    enter: async (file) => {
      uploaded.current = file.url;
      setUrl(file.url);
      return { code: 0 };
    },
  });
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
