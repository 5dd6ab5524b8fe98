import type { UploadedFile } from '../../api/contract';
import { uploadFile } from '../../api/uploadFile';
import { uploadMaxSize } from '../../constants';
import { keptFiles } from '../../ports/keptFiles';
import { askPermission } from '../../ports/permissions';
import { base64Of, cameraNeedsPress, type LocalPhoto, pickPhoto, takePhoto } from '../../ports/photos';
import { scaleSize } from '../../screen';
import { actionSheet, confirm, doubleTapMs, presentStay, scrollableAlert, toast } from '../../ui';

/** A picture kept on the device until the document is uploaded. */
export interface OfflinePicture {
  name: string;
  /** Bytes. */
  size: number;
  /** Of a library picture the end of its file name, of a camera picture its MIME type. */
  suffix: string;
  /** The picked picture itself, or the Base64 text of a camera picture. */
  url: LocalPhoto | string;
}

export interface PhotoOptions {
  /** 1 offers library and camera, 3 goes straight to the camera. */
  uploadType?: 1 | 3;
  /** The file type code that goes with the upload. */
  type?: number;
}

const quality = 0.9;
const megabyte = 1048576;
const cameraBox = 600;

async function fromLibrary(onChosen: () => void): Promise<LocalPhoto | undefined> {
  try {
    const photo = await pickPhoto({ quality, onChosen });
    if (photo.size / megabyte <= uploadMaxSize) return photo;
    toast.fail(`上传文件大小超过了${uploadMaxSize}M,上传失败请重新上传`, 2000);
  } catch (failure) {
    const reason = failure instanceof Error ? failure.message : String(failure);
    scrollableAlert('警告', `打开相机失败:${reason}`);
  }
  return undefined;
}

export type Cut = { width: number; height: number };

interface Chosen {
  from: 'library' | 'camera';
  photo: LocalPhoto;
}

/** Nothing when the user cancels, refuses the permission or the picture can't be used. */
async function open(uploadType: 1 | 3, cut?: Cut): Promise<Chosen | undefined> {
  const here = presentStay();
  const done = toast.loading();
  const granted = await askPermission('photos')
    .catch(() => false)
    .finally(done);
  if (!granted) return undefined;
  const source =
    uploadType === 3 ? 1 : await actionSheet({ actions: [{ text: '从相册选取' }, { text: '拍照选取' }] });
  if (source < 0) return undefined;
  if (cameraNeedsPress() && !(await confirm({ text: '相机已准备好', ok: '拍照' }))) return undefined;
  // From here on taps wait: a form saved before the photo has arrived would lack it.
  let read: (() => void) | undefined;
  const onChosen = () => {
    read = toast.blocking(undefined, here);
  };
  const onFault = ({ message }: Error) => {
    // Without a shot the user has closed the camera himself.
    if (read) toast.fail(message);
    return undefined;
  };
  const photo =
    source === 0
      ? await fromLibrary(onChosen)
      : await takePhoto({ box: scaleSize(cameraBox), cut, quality, onChosen }).catch(onFault);
  read?.();
  return photo && { from: source === 0 ? 'library' : 'camera', photo };
}

const never = Number.NEGATIVE_INFINITY;
let openedAt = never;

/** The second half of a double tap opens nothing. Not every browser tells when its chooser was closed, so others do. */
async function choose(uploadType: 1 | 3, cut?: Cut): Promise<Chosen | undefined> {
  if (performance.now() - openedAt < doubleTapMs) return undefined;
  openedAt = performance.now();
  return open(uploadType, cut).finally(() => {
    openedAt = never;
  });
}

export async function chooseOfflinePhoto(uploadType: 1 | 3 = 1): Promise<OfflinePicture | undefined> {
  const chosen = await choose(uploadType);
  if (!chosen) return undefined;
  const { from, photo } = chosen;
  const { name, size, mime } = photo;
  return from === 'library'
    ? { name, size, suffix: name.slice(name.lastIndexOf('.') + 1), url: photo }
    : { name, size, suffix: mime, url: await base64Of(photo) };
}

/** A photo for a screen that sends it itself, once the service can be reached. */
export const photograph = async (cut?: Cut): Promise<LocalPhoto | undefined> => (await choose(3, cut))?.photo;

export async function uploadPhoto({
  uploadType = 1,
  type = 1,
}: PhotoOptions = {}): Promise<UploadedFile | undefined> {
  const here = presentStay();
  const chosen = await choose(uploadType);
  if (!chosen) return undefined;
  const done = toast.blocking('上传中', here);
  const reply = await uploadFile(chosen.photo, type).finally(done);
  // Phones empty the cache only when they are full.
  keptFiles.drop(chosen.photo.path);
  if (reply.code === 0) return reply.item;
  toast.fail(reply.msg || '上传失败请重新操作！', 2000);
  return undefined;
}
