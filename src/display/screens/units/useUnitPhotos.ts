import { useEffect, useRef, useState } from 'react';
import { type ApiResult, answerCodes, type UploadedFile } from '@/core/api';
import { useLock } from '@/core/forms';
import { photograph, sendPhoto } from '@/core/pickers';
import type { LocalFile } from '@/core/ports';
import { addStorage, readJson } from '@/core/storage';
import { alertBox, scrollableAlert, toast } from '@/core/ui';

/** A photo with what is to be reported of it: the display, and where and when it was taken. */
interface UnitPhoto<Report> {
  file: LocalFile;
  report: Report;
}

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
  busy: boolean;
}

const size = { width: 300, height: 400 };

/** Photographs displays. What finds no network stays on the device, also when the client is closed, until it is sent. */
export function useUnitPhotos<Report>({ of, keyOf, send, sent }: Options<Report>): UnitPhotos<Report> {
  const storageName = `displayPhotos-${of}` as const;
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

  const keep = (photos: readonly UnitPhoto<Report>[]) => {
    kept.current = photos;
    setWaiting(photos);
    addStorage(storageName, photos.length > 0 && photos);
  };

  /** True once the service has answered; the photo then waits no longer. */
  const deliver = async (photo: UnitPhoto<Report>): Promise<boolean> => {
    const others = () => kept.current.filter((other) => other !== photo);
    const uploaded = await sendPhoto(photo.file);
    if (uploaded.code !== 0 || !uploaded.item) {
      alertBox({ title: '警告', text: '图片上传失败' });
      // The next try begins with the others: this one may never go.
      keep([...others(), photo]);
      return false;
    }
    const { code, msg = '' } = await send(photo.report, uploaded.item);
    if (code !== 0) scrollableAlert('标记检核结果失败', msg);
    if (code === answerCodes.notReached) return false;
    keep(others());
    if (code === 0) sent();
    return true;
  };

  const sendAll = () =>
    run(async () => {
      const done = toast.loading('上传中', true);
      try {
        for (const photo of kept.current) if (!(await deliver(photo))) break;
      } finally {
        done();
      }
    });

  const take = (report: () => Report) =>
    run(async () => {
      const file = await photograph(size);
      if (!file) return;
      const { path, mime, name } = file;
      const photo = { file: { path, mime, name }, report: report() };
      const key = keyOf(photo.report);
      keep([...kept.current.filter((other) => keyOf(other.report) !== key), photo]);
      const done = toast.loading('上传中', true);
      await deliver(photo).finally(done);
    });

  return {
    unsent: waiting.length,
    unsentOf: (report) => waiting.find((photo) => keyOf(photo.report) === keyOf(report))?.file.path,
    take: (report) => void take(report),
    sendAll: () => void sendAll(),
    busy,
  };
}
