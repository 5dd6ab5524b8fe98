import type { ApiResult, UploadedFile } from '@/core/api';
import { useWaitingPhotos } from '@/core/pickers';
import { alertBox, scrollableAlert } from '@/core/ui';

interface Options<Report> {
  /** Tells the displays of this screen from those of others; photos that could not be sent wait under it. */
  of: string;
  /** Two photos with the same key show the same display in the same round. */
  keyOf: (report: Report) => string;
  send: (report: Report, photo: UploadedFile) => Promise<ApiResult<null>>;
  /** The service has a new photo. */
  sent: () => void;
}

export interface UnitPhotos<Report> {
  /** How many photos wait for their upload. */
  unsent: number;
  /** The picture that waits for this display. */
  unsentOf: (report: Report) => string | undefined;
  /** `report` is asked once the photo is there. */
  take: (report: () => Report) => void;
  sendAll: () => void;
}

const size = { width: 300, height: 400 };

/** Photographs displays, each with a report of what it shows, and where and when it was taken. */
export function useUnitPhotos<Report>({ of, keyOf, send, sent }: Options<Report>): UnitPhotos<Report> {
  const photos = useWaitingPhotos<Report>(
    `displayPhotos-${of}`,
    {
      keyOf,
      enter: async (file, report) => {
        const answer = await send(report, file);
        if (answer.code === 0) sent();
        return answer;
      },
      missed: () => alertBox({ title: '警告', text: '图片上传失败' }),
      refused: (msg) => scrollableAlert('标记检核结果失败', msg),
    },
    size,
  );
  const { waiting, sending, take } = photos;
  return {
    unsent: sending ? 0 : waiting.length,
    unsentOf: (report) => waiting.find(({ about }) => keyOf(about) === keyOf(report))?.file.path,
    take: (report) => void take(report),
    sendAll: () => void photos.send(),
  };
}
