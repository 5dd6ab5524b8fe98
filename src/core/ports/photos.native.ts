import { Directory, File, Paths } from 'expo-file-system';
import { Platform } from 'react-native';
import { middlePart } from './middlePart';
import type { LocalPhoto, PhotoOptions } from './photos';

export type { LocalPhoto, PhotoOptions } from './photos';

const photoCancelled = '没有选择图片';

export const cameraNeedsPress = () => false;

interface Picture {
  uri: string;
  width: number;
  height: number;
}

const sizeOf = (base64: string) =>
  Math.floor((base64.length * 3) / 4) - (base64.match(/=*$/)?.[0].length ?? 0);

const nameOf = (path: string) => path.slice(path.lastIndexOf('/') + 1);

/** Makes a picture as small as it is wanted, and lets go of the original. */
async function fitted(picture: Picture, { box, cut, quality }: PhotoOptions): Promise<LocalPhoto> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const { uri, width, height } = picture;
  const made = ImageManipulator.manipulate(uri);
  if (cut) made.crop(middlePart(picture, cut)).resize(cut);
  else if (box && Math.max(width, height) > box)
    made.resize(width >= height ? { width: box } : { height: box });
  const rendered = await made.renderAsync();
  const saved = await rendered.saveAsync({ base64: true, compress: quality, format: SaveFormat.JPEG });
  new File(uri).delete();
  const { uri: path, base64 = '' } = saved;
  return { path, mime: 'image/jpeg', size: sizeOf(base64), name: nameOf(path), base64 };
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
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: 'images',
    allowsEditing: cuts,
    quality,
    base64: cuts,
  });
  const [picked] = assets ?? [];
  if (!picked) throw new Error(photoCancelled);
  onChosen?.();
  if (!cuts) return fitted(picked, { box: uncutBox, quality });
  const { uri, base64 } = picked;
  return {
    path: uri,
    mime: picked.mimeType ?? 'image/jpeg',
    size: picked.fileSize ?? sizeOf(base64 ?? ''),
    name: picked.fileName ?? nameOf(uri),
    base64: base64 ?? '',
  };
}
