export interface ImageEntry {
  url?: string | null;
}

/** Where the shown picture stands in the list; -1 when it is not in it. */
export function positionOf(images: readonly ImageEntry[], url: string | null | undefined): number {
  return images.findIndex((image) => image.url === url);
}

/** The position after a step; the same one at the ends of the list. */
export function galleryStep(images: readonly ImageEntry[], position: number, step: 1 | -1): number {
  const next = position + step;
  return next >= 0 && next < images.length ? next : position;
}
