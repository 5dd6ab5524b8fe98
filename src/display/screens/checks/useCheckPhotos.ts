import { apiRequest } from '@/core/api';
import { useLock } from '@/core/forms';
import { locate, positionText, useHeldPosition } from '@/core/position';
import { removeDocument } from '@/core/records';
import { toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import { useMadeFrom } from '@/core/useMadeFrom';
import type { DisplayPhoto } from '../../rules/agreements/agreement';
import type { DisplayCheck, StoreChecks } from '../../rules/checks/check';
import { type TakenFor, useCheckPhotoQueue } from './useCheckPhotoQueue';

/** Photographs the displays of a store; each photo goes to the service at once, with the place where it was taken. */
export function useCheckPhotos(store: StoreChecks, kind: Pick<TakenFor, 'imgType'> = {}) {
  const [checks, setChecks] = useMadeFrom(store, ({ displayItemList = [] }) => displayItemList);
  // The checks may have come again while an answer was awaited.
  const latest = useLatest({ checks, setChecks });
  const { position, hold } = useHeldPosition();
  const held = useLatest(position);
  const { run } = useLock();
  const queue = useCheckPhotoQueue();

  const take = ({ id }: DisplayCheck) =>
    run(async () => {
      const looking = toast.loading('获取定位中', true);
      const fix = await locate().finally(looking);
      if (!fix) {
        toast.fail('当前定位获取出错！', 1000);
        return;
      }
      hold(fix);
      await queue.take(() => {
        const place = held.current ?? fix;
        return { ...kind, displayId: id, address: place.address, location: positionText(place) };
      });
    });

  const remove = ({ id }: DisplayCheck, photo: DisplayPhoto) =>
    run(async () => {
      const body = { pictureId: photo.id, displayId: id };
      const done = () => toast.success('照片删除成功！', 1000);
      if (!(await removeDocument(() => apiRequest('/display/terminal/picture/del', body), { done }))) return;
      const left = ({ pictures = [] }: DisplayCheck) => pictures.filter((other) => other.url !== photo.url);
      latest.current.setChecks(
        latest.current.checks.map((check) => (check.id === id ? { ...check, pictures: left(check) } : check)),
      );
    });

  const unsent = queue.sending ? [] : queue.waiting;
  return {
    checks,
    take,
    remove,
    /** Photos of a display that wait on the device. */
    unsentOf: ({ id }: DisplayCheck) =>
      unsent.filter(({ about }) => about.displayId === id).map(({ file }) => ({ url: file.path })),
    sendAll: () => void queue.send(),
  };
}
