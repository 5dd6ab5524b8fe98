import { type RefObject, useEffect } from 'react';
import type { UploadedFile } from '../../api/contract';
import { useLatest } from '../../useLatest';
import { chooseOfflinePhoto, type OfflinePicture, type PhotoOptions, uploadPhoto } from './choosePhoto';

interface Wanted extends PhotoOptions {
  /** The caller sets it, and clears it when `callback` is called. */
  show?: boolean;
}

type Online = { offLine?: false; callback?: (file?: UploadedFile) => void };
type Offline = { offLine: true; callback?: (picture?: OfflinePicture) => void };

type PhotoUploadSheetProps = Wanted & (Online | Offline);

/** The answer goes to the callback of that moment: the form may have changed while the picture was on its way. */
async function run(latest: RefObject<PhotoUploadSheetProps>): Promise<void> {
  if (latest.current.offLine) {
    const picture = await chooseOfflinePhoto(latest.current.uploadType);
    if (latest.current.offLine) latest.current.callback?.(picture);
  } else {
    const file = await uploadPhoto(latest.current);
    if (!latest.current.offLine) latest.current.callback?.(file);
  }
}

/** Takes or picks a picture when `show` becomes true, and calls back once: with the file, or with nothing. */
export function PhotoUploadSheet(props: PhotoUploadSheetProps) {
  const { show = false } = props;
  const latest = useLatest(props);
  useEffect(() => {
    if (show) void run(latest);
  }, [show]);
  return null;
}
