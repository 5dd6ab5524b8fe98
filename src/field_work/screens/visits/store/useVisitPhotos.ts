import { apiRequest } from '@/core/api';
import { useGrowingList } from '@/core/lists';
import {
  dropPhotos,
  photographFor,
  photosOf,
  sendPhotos,
  useWaitingPhotos,
  type WaitingPhoto,
} from '@/core/pickers';
import { removeDocument } from '@/core/records';
import { actionSheet, confirm, toast } from '@/core/ui';
import type { TidyType, VisitPhoto } from '../../../contract';
import { tidyPhotos } from '../../../photos';

const most = 7;

/** Those of a visit that the service does not have yet. */
const unsentOf = (visitingId: number) =>
  photosOf(tidyPhotos).filter(({ about, arrived }) => about.visitingId === visitingId && !arrived);

/**
 * Whether a visit may end. Its photos leave first; about those that can't the salesman decides, since they are lost with
 * the end. `asks` tells whether he is asked in any case; whoever has gone back by then is not.
 */
export async function mayEnd(visitingId: number, asks: boolean, shown: () => boolean): Promise<boolean> {
  if (unsentOf(visitingId).length > 0) {
    const sent = toast.blocking('上传中');
    await sendPhotos(unsentOf(visitingId));
    sent();
    if (!shown()) return false;
  }
  const unsent = unsentOf(visitingId).length;
  if (unsent === 0 && !asks) return true;
  const lost = unsent > 0 ? `还有${unsent}张照片没有上传，结束拜访后会丢失。` : '';
  return confirm({ title: '确认', text: `${lost}确定结束拜访吗?`, danger: unsent > 0 });
}

export function forgetPhotos(visitingId: number): void {
  const unsent: readonly WaitingPhoto[] = unsentOf(visitingId);
  dropPhotos((photo) => unsent.includes(photo));
}

/** The photos of the shelves before and after the salesman tidied them, of the visit in progress. */
export function useVisitPhotos(store: string, visitingId = 0) {
  const { rows, reload, drop } = useGrowingList<VisitPhoto, unknown, VisitPhoto[]>({
    load: () => apiRequest('/visiting/picturing/detail', { visitingId }),
    ready: visitingId > 0,
    filters: visitingId,
    growOn: 'never',
    events: ['理货照片'],
  });
  const waiting = useWaitingPhotos(tidyPhotos, rows).filter(({ about }) => about.visitingId === visitingId);
  const count = (type: TidyType) =>
    rows.filter((photo) => photo.type === type).length +
    waiting.filter(({ about }) => about.type === type).length;
  const take = (type: TidyType) => photographFor(tidyPhotos, store, () => ({ visitingId, type }));

  return {
    rows,
    reload,
    waiting,
    count,
    /** From the sheet with the photos. */
    add: (type: TidyType) => (count(type) < most ? take(type) : toast.fail(`最多上传${most}张图片！`, 1000)),
    /** From the visit itself, where the kind is still open. */
    offer: async () => {
      if (!visitingId) {
        toast.fail('请先开始拜访！', 1000);
        return;
      }
      const chosen = await actionSheet({ actions: [{ text: '理货前拍照' }, { text: '理货后拍照' }] });
      if (chosen < 0) return;
      const type = chosen === 0 ? 0 : 1;
      if (count(type) < most) await take(type);
      else toast.info(`最多拍照${most}张！`, 1000);
    },
    remove: async (id: number) => {
      const gone = await removeDocument(() => apiRequest('/visiting/picturing/del', { visitingId, id }));
      if (gone) drop((photo) => photo.id === id);
    },
  };
}

export type VisitPhotos = ReturnType<typeof useVisitPhotos>;
