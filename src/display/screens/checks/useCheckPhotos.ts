import { apiRequest } from '@/core/api';
import { type ChangingRecord, useLock } from '@/core/forms';
import { useShown } from '@/core/nav';
import { photographFor, useWaitingPhotos } from '@/core/pickers';
import { locate, positionText, useHeldPosition } from '@/core/position';
import { removeDocument } from '@/core/records';
import { toast } from '@/core/ui';
import { checkPhotos, type TakenFor } from '../../photos';
import type { DisplayPhoto } from '../../rules/agreements/agreement';
import {
  type TerminalDisplayCheck,
  type TerminalDisplayCheckStoreDetail,
  withCheck,
} from '../../rules/checks/check';

/** Photographs the displays of a store, and where the salesman stands. */
export function useCheckPhotos(
  record: ChangingRecord<TerminalDisplayCheckStoreDetail>,
  kind: Pick<TakenFor, 'imgType'> = {},
) {
  const { here, hold } = useHeldPosition();
  const shown = useShown();
  const { run } = useLock();
  const photos = useWaitingPhotos(checkPhotos, record.askedAt);

  const take = ({ id, displayStyle = '' }: TerminalDisplayCheck) =>
    run(async () => {
      const looking = toast.blocking('获取定位中');
      const fix = await locate().finally(looking);
      // The camera would open over whatever he looks at by now.
      if (!shown()) return;
      if (!fix) {
        toast.fail('当前定位获取出错！', 1000);
        return;
      }
      hold(fix);
      await photographFor(checkPhotos, `${record.value?.storeName ?? ''} ${displayStyle}`, () => {
        const place = here.current ?? fix;
        return { ...kind, displayId: id, address: place.address, location: positionText(place) };
      });
    });

  const remove = async ({ id }: TerminalDisplayCheck, photo: DisplayPhoto) => {
    const body = { pictureId: photo.id, displayId: id };
    const done = () => toast.success('照片删除成功！', 1000);
    if (!(await removeDocument(() => apiRequest('/display/terminal/picture/del', body), { done }))) return;
    const left = ({ pictures = [] }: TerminalDisplayCheck) =>
      pictures.filter((other) => other.url !== photo.url);
    record.change((now) => withCheck(now, id, (check) => ({ pictures: left(check) })));
  };

  return {
    take,
    remove,
    /** Photos of a display that are on their way. */
    waitingOf: ({ id }: TerminalDisplayCheck) => photos.filter(({ about }) => about.displayId === id),
  };
}
