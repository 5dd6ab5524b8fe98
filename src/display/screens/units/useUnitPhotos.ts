import { useCallback, useEffect, useRef, useState } from 'react';
import { type ApiResult, answerCodes, type UploadedFile } from '@/core/api';
import { useLock } from '@/core/forms';
import { photograph, sendPhoto } from '@/core/pickers';
import type { LocalFile } from '@/core/ports';
import { addStorage, readJson } from '@/core/storage';
import { alertBox, scrollableAlert, toast } from '@/core/ui';
import { useLatest } from '@/core/useLatest';

/** A photo with what is to be reported of it: the display, and where and when it was taken. */
export interface UnitPhoto<Report> {
  file: LocalFile;
  report: Report;
}

interface Options<Report> {
  /** Tells the displays of this screen from those of others; photos that could not be sent wait under it. */
  of: string;
  /** Whether two photos show the same display. */
  same: (one: Report, other: Report) => boolean;
  send: (report: Report, photo: UploadedFile) => Promise<ApiResult<null>>;
  /** The service has a new photo. */
  sent: () => void;
}

const size = { width: 300, height: 400 };

/** Photographs displays. What finds no network stays on the device, also when the client is closed, until it is sent. */
export function useUnitPhotos<Report>(options: Options<Report>) {
  const storageName = `displayPhotos-${options.of}`;
  const latest = useLatest(options);
  const { busy, run } = useLock();
  const [waiting, setWaiting] = useState<readonly UnitPhoto<Report>[]>([]);
  /** The same, as the next step needs it before anything is drawn. */
  const kept = useRef(waiting);

  useEffect(() => {
    let left = false;
    void readJson<UnitPhoto<Report>[]>(storageName).then((stored = []) => {
      if (left) return;
      kept.current = [...stored, ...kept.current];
      setWaiting(kept.current);
    });
    return () => {
      left = true;
    };
  }, [storageName]);

  const keep = useCallback(
    (photos: readonly UnitPhoto<Report>[]) => {
      kept.current = photos;
      setWaiting(photos);
      addStorage(storageName, photos.length > 0 && photos);
    },
    [storageName],
  );

  /** True unless the service could not be reached. */
  const deliver = useCallback(
    async (photo: UnitPhoto<Report>): Promise<boolean> => {
      const uploaded = await sendPhoto(photo.file);
      if (uploaded.code !== 0 || !uploaded.item) {
        alertBox({ title: '警告', text: '图片上传失败' });
        return false;
      }
      const { code, msg = '' } = await latest.current.send(photo.report, uploaded.item);
      if (code !== 0) scrollableAlert('标记检核结果失败', msg);
      if (code === answerCodes.notReached) return false;
      keep(kept.current.filter((other) => other !== photo));
      if (code === 0) latest.current.sent();
      return true;
    },
    [keep],
  );

  const sendAll = useCallback(
    () =>
      run(async () => {
        const done = toast.loading('上传中', true);
        try {
          for (const photo of kept.current) if (!(await deliver(photo))) break;
        } finally {
          done();
        }
      }),
    [run, deliver],
  );

  /** `report` is asked once the photo is there. */
  const take = useCallback(
    (report: () => Report) =>
      run(async () => {
        const file = await photograph(size);
        if (!file) return;
        const { path, mime, name } = file;
        const photo = { file: { path, mime, name }, report: report() };
        keep([...kept.current.filter((other) => !latest.current.same(other.report, photo.report)), photo]);
        const done = toast.loading('上传中', true);
        await deliver(photo).finally(done);
      }),
    [run, keep, deliver],
  );
  return { waiting, take, sendAll, busy };
}
