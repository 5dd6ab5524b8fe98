import { apiRequest, type UploadedFile } from '@/core/api';
import { useLock } from '@/core/forms';
import { uploadPhoto } from '@/core/pickers';
import { getCurrentPosition, positionText, useHeldPosition } from '@/core/position';
import { toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import { useMadeFrom } from '@/core/useMadeFrom';
import type { DisplayPhoto } from '../../rules/agreements/agreement';
import type { DisplayCheck, StoreChecks } from '../../rules/checks/check';

interface Options {
  /** How the service takes the photo. */
  upload: (photo: DisplayPhoto) => DisplayPhoto | DisplayPhoto[];
  taken?: () => void;
}

const photoOf = ({ id, url, name, suffix }: UploadedFile): DisplayPhoto => ({
  id,
  url,
  fileName: name,
  suffix,
});

/** Photographs the displays of a store; each photo is stored at once, with the place where it was taken. */
export function useCheckPhotos(store: StoreChecks, { upload, taken }: Options) {
  const [checks, setChecks] = useMadeFrom(store, ({ displayItemList = [] }) => displayItemList);
  // The checks may have come again while the camera was open.
  const latest = useLatest({ checks, setChecks });
  const change = (id: number, edit: (photos: DisplayPhoto[]) => DisplayPhoto[]) =>
    latest.current.setChecks(
      latest.current.checks.map((check) =>
        check.id === id ? { ...check, pictures: edit(check.pictures ?? []) } : check,
      ),
    );
  const { position, hold } = useHeldPosition();
  const held = useLatest(position);
  const { run } = useLock();

  const take = ({ id }: DisplayCheck) =>
    run(async () => {
      const looking = toast.loading('获取定位中', true);
      const fix = (await getCurrentPosition().finally(looking))?.location;
      if (!fix) {
        toast.fail('当前定位获取出错！', 1000);
        return;
      }
      hold(fix);
      const file = await uploadPhoto({ type: 7, uploadType: 3 });
      if (!file) return;
      const place = held.current ?? fix;
      const photo = photoOf(file);
      const { code, msg = '' } = await apiRequest('/display/terminal/picture/upload', {
        address: place.address,
        location: positionText(place),
        displayId: id,
        uploadImg: upload(photo),
      });
      if (code === 0) {
        change(id, (photos) => [...photos, photo]);
        toast.success('拍照上传成功！', 1000);
      } else toast.fail(msg, 2000);
      taken?.();
    });

  const remove = ({ id }: DisplayCheck, photo: DisplayPhoto) =>
    run(async () => {
      const reply = await apiRequest('/display/terminal/picture/del', { pictureId: photo.id, displayId: id });
      if (reply.code !== 0) {
        toast.fail(reply.msg ?? '', 2000);
        return;
      }
      change(id, (photos) => photos.filter((other) => other !== photo && other.id !== photo.id));
      toast.success('照片删除成功！', 1000);
    });
  return { checks, take, remove };
}
