import type { ImagePickerAsset, ImagePickerResult } from 'expo-image-picker';
import { middlePart } from './middlePart';
import type { LocalPhoto, PhotoOptions } from './photos';

export type { LocalPhoto, PhotoOptions } from './photos';

export const photoCancelled = '没有选择图片';

export const cameraNeedsPress = () => false;

async function fitInto(
  asset: ImagePickerAsset,
  { box, cut, quality = 1 }: PhotoOptions,
): Promise<ImagePickerAsset> {
  if (!cut && (!box || Math.max(asset.width, asset.height) <= box)) return asset;
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const made = ImageManipulator.manipulate(asset.uri);
  if (cut) made.crop(middlePart(asset, cut)).resize(cut);
  else made.resize(asset.width >= asset.height ? { width: box } : { height: box });
  const picture = await made.renderAsync();
  const saved = await picture.saveAsync({ base64: true, compress: quality, format: SaveFormat.JPEG });
  return { ...asset, ...saved, mimeType: 'image/jpeg', fileSize: undefined };
}

const sizeOf = (base64: string) =>
  Math.floor((base64.length * 3) / 4) - (base64.match(/=*$/)?.[0].length ?? 0);

async function photoOf(result: ImagePickerResult, options: PhotoOptions): Promise<LocalPhoto> {
  const picked = result.assets?.[0];
  if (!picked) throw new Error(photoCancelled);
  options.onChosen?.();
  const asset = await fitInto(picked, options);
  const base64 = asset.base64 ?? '';
  return {
    path: asset.uri,
    mime: asset.mimeType ?? 'image/jpeg',
    size: asset.fileSize ?? sizeOf(base64),
    name: asset.fileName ?? asset.uri.slice(asset.uri.lastIndexOf('/') + 1),
    base64,
  };
}

export async function pickPhoto(options: PhotoOptions = {}): Promise<LocalPhoto> {
  const { launchImageLibraryAsync } = await import('expo-image-picker');
  const { crop = false, quality } = options;
  return photoOf(
    await launchImageLibraryAsync({ mediaTypes: 'images', allowsEditing: crop, quality, base64: true }),
    options,
  );
}

export async function takePhoto(options: PhotoOptions = {}): Promise<LocalPhoto> {
  const { launchCameraAsync } = await import('expo-image-picker');
  const { crop = false, quality, box } = options;
  return photoOf(
    // A picture that is made smaller afterwards is encoded once, then.
    await launchCameraAsync({
      mediaTypes: 'images',
      allowsEditing: crop,
      quality: box ? 1 : quality,
      base64: !box,
    }),
    options,
  );
}
