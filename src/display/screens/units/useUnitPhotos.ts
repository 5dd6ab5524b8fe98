import { type PhotoKind, photographFor, useWaitingPhotos } from '@/core/pickers';

/** The photos of displays, each with a report of what it shows, and where and when it was taken. */
export function useUnitPhotos<Report extends { code: string }>(
  kind: PhotoKind<Report> & { keyOf: (report: Report) => string },
  stored: object | undefined,
  store = '',
) {
  const photos = useWaitingPhotos(kind, stored);
  return {
    photos,
    /** The photo that is on its way for this display. */
    waitingFor: (report: Report) => photos.find(({ about }) => kind.keyOf(about) === kind.keyOf(report)),
    /** `report` is asked once the photo is there. */
    take: (report: () => Report) => void photographFor(kind, `${store} ${report().code}`.trim(), report),
  };
}
