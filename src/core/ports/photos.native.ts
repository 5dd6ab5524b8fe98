import { Directory, File, Paths } from 'expo-file-system';
import { Platform } from 'react-native';
import { showSystemView } from '../ui/overlay/systemView';
import { keptFiles } from './keptFiles';
import { middlePart } from './middlePart';
import type { LocalPhoto, PhotoOptions } from './photos';

export type { LocalPhoto, PhotoOptions } from './photos';

const photoCancelled = '没有选择图片';
const photoLost = '照片没有保存成功，请检查手机的存储空间！';

export const cameraNeedsPress = () => false;

interface Picture {
  uri: string;
  width: number;
  height: number;
}

function photoAt(path: string, name?: string | null, mime = 'image/jpeg'): LocalPhoto {
  const file = new File(path);
  return { path, mime, size: file.size, name: name ?? file.name };
}

export const base64Of = ({ path }: LocalPhoto): Promise<string> => new File(path).base64();

/** Makes a picture as small as it is wanted, and lets go of the original. */
async function fitted(picture: Picture, { box, cut, quality }: PhotoOptions): Promise<LocalPhoto> {
  const { uri, width, height } = picture;
  try {
    const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
    const made = ImageManipulator.manipulate(uri);
    if (cut) made.crop(middlePart(picture, cut)).resize(cut);
    else if (box && Math.max(width, height) > box)
      made.resize(width >= height ? { width: box } : { height: box });
    const rendered = await made.renderAsync();
    const saved = await rendered.saveAsync({ compress: quality, format: SaveFormat.JPEG });
    return photoAt(saved.uri);
  } catch (cause) {
    throw new Error(photoLost, { cause });
  } finally {
    keptFiles.drop(uri);
  }
}

export async function takePhoto(options: PhotoOptions = {}): Promise<LocalPhoto> {
  const { openCamera } = await import('./openCamera');
  const picture = await openCamera();
  options.onChosen?.();
  return fitted(picture, options);
}

/** What is left over of pictures that were picked before: up to three full-size copies of each. */
function emptyPicked(): void {
  const folder = new Directory(Paths.cache, 'ImagePicker');
  if (folder.exists) folder.delete();
}

/** The system's frame on iPhones is square: a licence would lose its edges. */
const cuts = Platform.OS === 'android';
/** Uncut pictures would be too large to upload. */
const uncutBox = 2400;

export async function pickPhoto({ quality, onChosen }: PhotoOptions = {}): Promise<LocalPhoto> {
  const { launchImageLibraryAsync } = await import('expo-image-picker');
  emptyPicked();
  const { assets } = await showSystemView(() =>
    launchImageLibraryAsync({
      mediaTypes: 'images',
      allowsEditing: cuts,
      // Untouched it is there at once; it is made smaller below.
      quality: cuts ? quality : 1,
    }),
  );
  const [picked] = assets ?? [];
  if (!picked) throw new Error(photoCancelled);
  onChosen?.();
  if (!cuts) return fitted(picked, { box: uncutBox, quality });
  return photoAt(picked.uri, picked.fileName, picked.mimeType);
}
