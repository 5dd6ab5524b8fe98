import { useEffect } from 'react';
import { busiConfigs } from '@/core/company';
import { formatNow } from '@/core/dates';
import { dropPhotos, photographFor, photosOf, pictureOf, sendPhotos, useWaitingPhotos } from '@/core/pickers';
import { alertBox } from '@/core/ui';
import { doorPhotos } from '../../../photos';

export interface GatePhoto {
  /** The company wants to see the door of every store that is visited. */
  needed: boolean;
  /** What is shown. */
  url?: string;
  take: () => unknown;
  /** The uploaded photo; without one the salesman is asked to take it, or told that it is still on its way. */
  ready: () => Promise<string | undefined>;
}

const photoOf = (customerId: number) =>
  photosOf(doorPhotos).find(({ about }) => about.customerId === customerId && !doorPhotos.isOver?.(about));

/** Whoever looks elsewhere before he begins the visit, or whose phone closes the client, need not take it again. */
export function useGatePhoto(customerId: number, visiting: boolean): GatePhoto {
  useWaitingPhotos(doorPhotos);
  const photo = photoOf(customerId);
  useEffect(() => {
    // The next visit needs a photo of its own.
    if (visiting) dropPhotos((one) => one === photoOf(customerId));
  }, [visiting, customerId]);
  const take = () => photographFor(doorPhotos, () => ({ customerId, day: formatNow('yyyy-MM-dd') }));
  return {
    needed: Boolean(Number(busiConfigs()?.shootStorefront)),
    url: photo && pictureOf(photo),
    take,
    ready: async () => {
      if (!photoOf(customerId)) {
        alertBox({
          title: '提示',
          text: '开始拜访前请先拍照 ！',
          buttons: [{ text: '取消' }, { text: '拜访拍照', onPress: take }],
        });
        return undefined;
      }
      const address = () => photoOf(customerId)?.uploaded?.url;
      await sendPhotos(() => address() !== undefined);
      return address();
    },
  };
}
