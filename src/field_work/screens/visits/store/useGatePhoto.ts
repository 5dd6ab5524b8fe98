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
export function useGatePhoto(customer: { id: number; name: string }, visiting: boolean): GatePhoto {
  const { id: customerId, name } = customer;
  useWaitingPhotos(doorPhotos);
  const photo = photoOf(customerId);
  useEffect(() => {
    // The next visit needs a photo of its own.
    if (visiting) dropPhotos((one) => one === photoOf(customerId));
  }, [visiting, customerId]);
  const take = () => photographFor(doorPhotos, name, () => ({ customerId, day: formatNow('yyyy-MM-dd') }));
  return {
    needed: Boolean(Number(busiConfigs()?.shootStorefront)),
    url: photo && pictureOf(photo),
    take,
    ready: async () => {
      const taken = photoOf(customerId);
      if (!taken) {
        alertBox({
          title: '提示',
          text: '开始拜访前请先拍照 ！',
          buttons: [{ text: '取消' }, { text: '拜访拍照', onPress: take }],
        });
        return undefined;
      }
      if (!taken.uploaded) await sendPhotos([taken]);
      return photoOf(customerId)?.uploaded?.url;
    },
  };
}
