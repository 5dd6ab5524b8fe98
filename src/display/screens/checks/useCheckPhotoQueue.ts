import { answerCodes, apiRequest, type UploadedFile } from '@/core/api';
import { formatNow } from '@/core/dates';
import { refresh } from '@/core/login';
import { type PhotoRules, useWaitingPhotos } from '@/core/pickers';
import { toast } from '@/core/ui';

/** Which display a photo shows, and where it was taken. */
export interface TakenFor {
  displayId: number;
  address: string;
  location: string;
  /** Corrections have none, and go one by one. */
  imgType?: 0;
}

async function enter(file: UploadedFile, { imgType, ...taken }: TakenFor, again: boolean) {
  const done = () => {
    toast.success('拍照上传成功！', 1000);
    refresh('终端陈列检查');
  };
  if (again) {
    const stored = await apiRequest('/display/terminal/check/store/detail', {
      displayDate: formatNow('yyyy-MM'),
      ids: [String(taken.displayId)],
    });
    if (stored.code === answerCodes.notReached) return stored;
    const photos = stored.item?.displayItemList?.flatMap(({ pictures = [] }) => pictures) ?? [];
    if (photos.some(({ url }) => url === file.url)) {
      done();
      return { code: 0 };
    }
  }
  const { id, url, name, suffix } = file;
  const photo = { id, url, fileName: name, suffix };
  const uploadImg = imgType === undefined ? photo : [{ ...photo, imgType }];
  const answer = await apiRequest('/display/terminal/picture/upload', { ...taken, uploadImg });
  if (answer.code === 0) done();
  return answer;
}

const rules: PhotoRules<TakenFor> = { type: 7, enter };

/** The photos of checks on their way to the service: every screen of the checks sends what other stores left over. */
export const useCheckPhotoQueue = () => useWaitingPhotos('displayPhotos-checks', rules);
