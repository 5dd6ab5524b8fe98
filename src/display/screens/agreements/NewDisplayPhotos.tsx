import { useLock } from '@/core/forms';
import { PhotoStrip, uploadPhoto } from '@/core/pickers';
import { locate, positionText } from '@/core/position';
import { CellField, confirm, toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';
import type { DisplayRow } from '../../rules/agreements/agreement';
import { maxPhotos } from '../../rules/checks/check';
import { CameraCell } from '../checks/CameraCell';

interface Props {
  row: DisplayRow;
  onChange: (changes: Partial<DisplayRow>) => void;
}

/** The watermark and the photos that a new display begins with. */
export function NewDisplayPhotos({ row, onChange }: Props) {
  const { run } = useLock();
  // The camera and the question take their time.
  const latest = useLatest(row);
  const photos = row.pictureCheck?.uploadImg ?? [];

  const takePhoto = async () => {
    if (photos.length >= maxPhotos) {
      toast.fail('最多只能上传7张图片！');
      return;
    }
    const found = toast.loading('相机加载中', true);
    const fix = await locate().finally(found);
    if (!fix) {
      toast.fail('当前定位获取出错！', 1000);
      return;
    }
    const file = await uploadPhoto({ type: 7, uploadType: 3 });
    if (!file) return;
    const {
      address = fix.address,
      location = positionText(fix),
      uploadImg = [],
    } = latest.current.pictureCheck ?? {};
    const photo = { url: file.url, fileName: file.name, suffix: file.suffix, imgType: 0 };
    onChange({ pictureCheck: { address, location, uploadImg: [...uploadImg, photo] } });
  };

  const changeWatermark = async (waterMark: string) => {
    const question = {
      title: '提示',
      text: '水印修改后将删除已上传的照片？',
      ok: '确认修改',
      cancel: '取消修改',
      danger: true,
    };
    if (photos.length === 0 || (await confirm(question))) onChange({ waterMark, pictureCheck: {} });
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
      <PhotoStrip
        files={photos}
        asks={false}
        onDelete={({ url }) =>
          onChange({
            pictureCheck: { ...row.pictureCheck, uploadImg: photos.filter((photo) => photo.url !== url) },
          })
        }
      />
    </>
  );
}
