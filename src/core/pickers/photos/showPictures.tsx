import { openSheet, Sheet } from '../../ui';
import type { ImageEntry } from './galleryStep';
import { ImageGalleryView } from './ImageGalleryView';

/** Opens the viewer on one of several pictures. */
export function showPictures(img: ImageEntry, imgList: readonly ImageEntry[] = [img]): void {
  openSheet((close) => (
    <Sheet visible height={1} dark onClose={close}>
      <ImageGalleryView imgList={imgList} img={img} close={close} />
    </Sheet>
  ));
}
