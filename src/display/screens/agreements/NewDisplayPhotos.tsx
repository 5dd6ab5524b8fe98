/*
 * Collects the watermark and the first photos of a display that isn't stored yet. The photos are
 * kept under the row key, by which the form uploads them on saving, while the row itself holds the
 * watermark and the place. Taking a photo and changing the watermark go through the same lock.
 */
import { useLock } from '@/core/forms';
import { useShown } from '@/core/nav';
import { FileStrip } from '@/core/pickers';
import { locate, positionText } from '@/core/position';
import { CellField, confirm, toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import type { DisplayRow } from '../../rules/agreements/agreement';
import { maxPhotos } from '../../rules/checks/check';
import { CameraCell } from '../checks/CameraCell';
import { useFormPhotos } from '../useFormPhotos';

interface Props {
  row: DisplayRow;
  onChange: (changes: Partial<DisplayRow>) => void;
}

/** The watermark and the photos that a new display begins with. */
export function NewDisplayPhotos({ row, onChange }: Props) {
  const { run } = useLock();
  const shown = useShown();
  // The camera takes its time.
  const latest = useLatest(row);
  const { photos, take, forget } = useFormPhotos(row.key);

  const takePhoto = async () => {
    if (photos.length >= maxPhotos) {
      toast.fail('最多只能上传7张图片！');
      return;
    }
    const found = toast.blocking('相机加载中');
    const fix = await locate().finally(found);
    // Locating takes time, and a user who has left the screen meanwhile gets neither a message nor
    // the camera.
    if (!shown()) return;
    if (!fix) {
      toast.fail('当前定位获取出错！', 1000);
      return;
    }
    // Where the first photo was taken holds for all of them.
    const here = { address: fix.address, location: positionText(fix) };
    // The existing pictureCheck is spread last, so its entries win: after a first photo at A, a
    // second one at B still yields A.
    if (await take(latest.current.displayStyle ?? ''))
      onChange({ pictureCheck: { ...here, ...latest.current.pictureCheck } });
  };

  const changeWatermark = async (waterMark: string) => {
    const question = {
      title: '提示',
      text: '水印修改后将删除已上传的照片？',
      ok: '确认修改',
      cancel: '取消修改',
      danger: true,
    };
    // Without photos nothing is asked. On a refusal neither the photos nor the row change, so the
    // old watermark stays.
    if (photos.length > 0 && !(await confirm(question))) return;
    forget();
    // Emptying pictureCheck lets the next photo set the place anew.
    onChange({ waterMark, pictureCheck: {} });
  };

  return (
    <>
      <CellField
        label="水印"
        placeholder="请输入水印"
        value={row.waterMark ?? ''}
        onChangeText={(text) => void run(() => changeWatermark(text))}
      />
      <CameraCell
        label="陈列照片"
        count={photos.length}
        full={photos.length >= maxPhotos}
        onPress={() => void run(takePhoto)}
      />
      <FileStrip inset files={[]} waiting={photos} asks={false} />
    </>
  );
}
