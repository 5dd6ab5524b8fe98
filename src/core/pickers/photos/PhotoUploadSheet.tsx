import { useEffect, useRef } from 'react';
import type { UploadedFile } from '../../api/contract';
import { chooseOfflinePhoto, type OfflinePicture, type PhotoOptions, uploadPhoto } from './choosePhoto';

interface Wanted extends PhotoOptions {
  /** The caller sets it, and clears it when `callback` is called. */
  show?: boolean;
}

type Online = { offLine?: false; callback?: (file?: UploadedFile) => void };
type Offline = { offLine: true; callback?: (picture?: OfflinePicture) => void };

export type PhotoUploadSheetProps = Wanted & (Online | Offline);

async function run(props: PhotoUploadSheetProps): Promise<() => void> {
  if (props.offLine) {
    const picture = await chooseOfflinePhoto(props.uploadType);
    return () => props.callback?.(picture);
  }
  const file = await uploadPhoto(props);
  return () => props.callback?.(file);
}

/** Takes or picks a picture when `show` becomes true, and calls back once: with the file, or with nothing. */
export function PhotoUploadSheet(props: PhotoUploadSheetProps) {
  const { show = false } = props;
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });
  useEffect(() => {
    if (show) void run(latest.current).then((answer) => answer());
  }, [show]);
  return null;
}
