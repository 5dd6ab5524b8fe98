import { download } from './download';

/** Keeps a picture where the user finds it again: the photo roll, in the browser the downloads. */
export async function saveImage(path: string): Promise<void> {
  await download(path, `图片${Date.now()}.${path.startsWith('data:image/jpeg') ? 'jpg' : 'png'}`);
}
