import { Button, Cell } from '../../ui';
import { isOnItsWay, sendPhotos } from './sendPhotos';
import { type WaitingPhoto, waitingPhotos } from './waitingPhotos';

/** How many of these photos wait for reception, for whoever does not want to. Nothing while they are being sent. */
export function UnsentPhotos({ photos }: { photos: readonly WaitingPhoto[] }) {
  const { sending, kept } = waitingPhotos.use();
  const unsent = photos.filter(isOnItsWay).length;
  if (sending || unsent === 0) return null;
  return (
    <Cell
      label={`${unsent}张照片等待上传`}
      note={kept ? '已保存在手机上，有网络时继续上传' : '手机存储空间不足，上传前请不要关闭'}
      right={<Button small kind="outline" title="继续上传" onPress={() => void sendPhotos(photos)} />}
    />
  );
}
