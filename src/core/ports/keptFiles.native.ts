import { Directory, File, Paths } from 'expo-file-system';
import type { KeptFiles } from './keptFiles';

export type { KeptFiles } from './keptFiles';

const folder = () => new Directory(Paths.document, 'waitingPhotos');

/** Places are relative to the folder: an iPhone gives it another path with each update of the client. */
const fileAt = (place: string) => (place.includes('/') ? new File(place) : new File(folder(), place));

export const keptFiles: KeptFiles = {
  /** Out of the cache, which Android and cleaning apps empty. */
  async keep(path) {
    const file = new File(path);
    const place = file.name;
    try {
      folder().create({ idempotent: true, intermediates: true });
      await file.move(fileAt(place));
      return place;
    } catch (fault) {
      // A phone without room makes no folder; the photo is still where the camera left it.
      console.warn('photo', fault);
      return path;
    }
  },
  pathOf(place) {
    const file = fileAt(place);
    return file.exists ? file.uri : undefined;
  },
  drop(place) {
    const file = fileAt(place);
    if (file.exists) file.delete();
  },
  dropAll() {
    const all = folder();
    if (all.exists) all.delete();
  },
};
