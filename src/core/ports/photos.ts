import { dataUrlOf } from './dataUrl';
import { middlePart } from './middlePart';

export interface LocalPhoto {
  /** A local file; in the browser an address that holds the picture itself. */
  path: string;
  mime: string;
  /** Bytes. */
  size: number;
  name: string;
}

export interface PhotoOptions {
  /** Longest width and height; the picture keeps its proportions. */
  box?: number;
  /** Cuts out the middle and brings it to this size, whatever the camera gave. */
  cut?: { width: number; height: number };
  /** 0 to 1. */
  quality?: number;
  /** Called when a picture is there, before it is read and made smaller. */
  onChosen?: () => void;
}

/** The reason of a rejection when the user chose no picture. */
const photoCancelled = '没有选择图片';

/**
 * Browsers open a chooser only within seconds after a press, and else say nothing at all: whoever had to wait first, such
 * as for the position, needs another press.
 */
export const cameraNeedsPress = () => navigator.userActivation?.isActive === false;

function chooseFile(camera: boolean): Promise<File> {
  return new Promise((resolve, reject) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    if (camera) input.setAttribute('capture', 'environment');
    // Safari opens the chooser only for an input that is part of the page.
    input.hidden = true;
    document.body.append(input);
    const finish = (file?: File) => {
      input.remove();
      if (file) resolve(file);
      else reject(new Error(photoCancelled));
    };
    input.addEventListener('change', () => finish(input.files?.[0]));
    input.addEventListener('cancel', () => finish());
    input.click();
  });
}

/** Fits the picture into the box and compresses it; the file itself where that would make it larger. */
async function compress(file: File, { box, cut, quality }: PhotoOptions): Promise<Blob> {
  const picture = await createImageBitmap(file).catch(() => {
    throw new Error('图片无法打开');
  });
  const part = middlePart(picture, cut ?? picture);
  const scale = box ? Math.min(1, box / Math.max(picture.width, picture.height)) : 1;
  const canvas = document.createElement('canvas');
  canvas.width = cut?.width ?? Math.round(picture.width * scale);
  canvas.height = cut?.height ?? Math.round(picture.height * scale);
  canvas
    .getContext('2d')
    ?.drawImage(
      picture,
      part.originX,
      part.originY,
      part.width,
      part.height,
      0,
      0,
      canvas.width,
      canvas.height,
    );
  picture.close();
  const mime = file.type === 'image/png' ? 'image/png' : 'image/jpeg';
  const smaller = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, mime, quality));
  return smaller && (cut || scale < 1 || smaller.size < file.size) ? smaller : file;
}

async function photoFrom(camera: boolean, options: PhotoOptions): Promise<LocalPhoto> {
  const file = await chooseFile(camera);
  options.onChosen?.();
  const picture = await compress(file, options);
  return { path: await dataUrlOf(picture), mime: picture.type, size: picture.size, name: file.name };
}

/** The content of a photo as Base64 text. */
export const base64Of = async ({ path }: LocalPhoto): Promise<string> => path.slice(path.indexOf(',') + 1);

/** Rejects when the user cancels or the picture can't be read. */
export function pickPhoto(options: PhotoOptions = {}): Promise<LocalPhoto> {
  return photoFrom(false, options);
}

export function takePhoto(options: PhotoOptions = {}): Promise<LocalPhoto> {
  return photoFrom(true, options);
}
