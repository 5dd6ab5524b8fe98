import { useEffect, useLayoutEffect } from 'react';
import { photograph } from './choosePhoto';
import { addPhoto, leavePhotos, type PhotoKind } from './sendPhotos';
import { dropPhotos, type WaitingPhoto, waitingPhotos } from './waitingPhotos';

/** The photos of a kind that are on their way to the service at this moment, the oldest first. */
export const photosOf = <About>({ key }: PhotoKind<About>) =>
  waitingPhotos.get().photos.filter(({ kind }) => kind === key) as readonly WaitingPhoto<About>[];

/**
 * The same for a screen. `stored` changes with every answer that holds the entered ones: until then they are among these.
 */
export function useWaitingPhotos<About>(kind: PhotoKind<About>, stored?: object | number) {
  waitingPhotos.use();
  useLayoutEffect(() => {
    if (stored) dropPhotos((photo) => photo.kind === kind.key && photo.arrived);
  }, [stored, kind]);
  useEffect(() => leavePhotos, []);
  return photosOf(kind);
}

/**
 * Takes a photo that stands on its card from then on and is never lost. `subject` names what it shows, the store or the
 * display; `about` is asked when it is there. False when the user took none.
 */
export async function photographFor<About>(
  kind: PhotoKind<About>,
  subject: string,
  about: () => About,
): Promise<boolean> {
  const photo = await photograph(kind.cut);
  if (photo) await addPhoto(kind, photo, about(), subject);
  return photo !== undefined;
}
