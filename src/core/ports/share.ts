import { toast } from '../ui/overlay/toast';
import { saveImage } from './saveImage';

export interface ShareAnswer {
  /** 0 when the share was taken. */
  errorCode: number;
  errorText: string;
}

export interface MiniProgramCard {
  userName: string;
  path: string;
  title: string;
  description: string;
  /** Opened where the mini-program can't be. */
  webpageUrl: string;
  /** Local address of the picture on the card. */
  image: string;
}

/** Once, before the first share. The browser has no WeChat to register with. */
export async function registerShare(): Promise<void> {}

/** Whether a share has somewhere to go: WeChat on phones, the downloads in the browser. */
export async function canShare(): Promise<boolean> {
  return true;
}

export async function shareImage(image: string): Promise<ShareAnswer> {
  await saveImage(image);
  toast.info('浏览器不能直接分享到微信，图片已下载');
  return { errorCode: 0, errorText: '' };
}

export async function shareMiniProgram(_card: MiniProgramCard): Promise<ShareAnswer> {
  return { errorCode: -1, errorText: '浏览器不支持分享小程序，请使用图片分享' };
}
