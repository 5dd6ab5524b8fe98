import { apiRequest, postOnce, type UploadedFile } from '@/core/api';
import { useGrowingList } from '@/core/lists';
import { useWaitingPhotos } from '@/core/pickers';
import { removeDocument } from '@/core/records';
import { actionSheet, toast } from '@/core/ui';
import type { TidyType, VisitPhoto } from '../../../contract';

const most = 7;

/** The photos of the shelves before and after the salesman tidied them, of the visit in progress. */
export function useVisitPhotos(visitingId: number | undefined) {
  const ask = () => apiRequest('/visiting/picturing/detail', { visitingId: visitingId ?? 0 });
  const { rows, reload, change, drop } = useGrowingList<VisitPhoto, unknown, VisitPhoto[]>({
    load: ask,
    ready: visitingId !== undefined,
    filters: visitingId,
    growOn: 'never',
  });

  const enter = async ({ url, suffix, name }: UploadedFile, type: TidyType, again: boolean) => {
    const add = (photo: VisitPhoto) =>
      change((photos) => [...photos.filter(({ id }) => id !== photo.id), photo]);
    if (again) {
      const { code, item = [], msg } = await ask();
      if (code !== 0) return { code, msg };
      const found = item.find(({ picture }) => picture?.url === url);
      if (found) {
        add(found);
        return { code };
      }
    }
    const picture = { url, suffix, fileName: name };
    const answer = await postOnce('/visiting/picturing', { visitingId: visitingId ?? 0, type, picture });
    if (answer.code === 0 && answer.item) add(answer.item);
    return answer;
  };
  const { waiting, take, send, forget, sending, kept } = useWaitingPhotos(`visitPhotos-${visitingId ?? 0}`, {
    enter,
  });

  const count = (type: TidyType) =>
    rows.filter((photo) => photo.type === type).length + waiting.filter(({ about }) => about === type).length;

  return {
    rows,
    reload,
    waiting,
    send,
    forget,
    sending,
    kept,
    count,
    /** From the sheet with the photos. */
    add: (type: TidyType) =>
      count(type) < most ? take(() => type) : toast.fail(`最多上传${most}张图片！`, 1000),
    /** From the visit itself, where the kind is still open. */
    offer: async () => {
      if (visitingId === undefined) {
        toast.fail('请先开始拜访！', 1000);
        return;
      }
      const chosen = await actionSheet({ actions: [{ text: '理货前拍照' }, { text: '理货后拍照' }] });
      if (chosen < 0) return;
      const type = chosen === 0 ? 0 : 1;
      if (count(type) < most) await take(() => type);
      else toast.info(`最多拍照${most}张！`, 1000);
    },
    remove: async (id: number) => {
      const body = { visitingId: visitingId ?? 0, id };
      const gone = await removeDocument(() => apiRequest('/visiting/picturing/del', body));
      if (gone) drop((photo) => photo.id === id);
    },
  };
}

export type VisitPhotos = ReturnType<typeof useVisitPhotos>;
