import { download } from './download';

/** Keeps a picture where the user finds it again: the photo roll, in the browser the downloads. */
export function saveImage(path: string): Promise<void> {
  return download(path, `图片${Date.now()}.${path.startsWith('data:image/jpeg') ? 'jpg' : 'png'}`);
}
