import { answerWithin } from '../answerWithin';
import { answerOf } from '../api/answerOf';
import type { ApiResult, UploadedFile } from '../api/contract';
import { imageUrl } from '../api/imageUrl';
import { uploadFile } from '../api/uploadFile';
import { settings } from '../settings';
import { showSystemView } from '../ui/overlay/systemView';
import { toast } from '../ui/overlay/toast';
import { keptFiles } from './keptFiles';
import type { MiniProgramCard, ShareAnswer } from './share';

export type { MiniProgramCard, ShareAnswer } from './share';

const weChat = () => import('native-wechat');

export async function registerShare(): Promise<void> {
  if (!settings.wechatAppId) return;
  const { registerApp } = await weChat();
  registerApp({ appid: settings.wechatAppId, universalLink: settings.wechatUniversalLink });
}

export async function canShare(): Promise<boolean> {
  return settings.wechatAppId !== '' && (await weChat()).isWechatInstalled();
}

const taken: ShareAnswer = { errorCode: 0, errorText: '' };

/**
 * The system's share sheet hands the file to WeChat, where the user picks the chat. The WeChat library itself fetches
 * pictures over the network only. Rejects when the picture can't be shared.
 */
export async function shareImage(image: string): Promise<ShareAnswer> {
  const { shareAsync } = await import('expo-sharing');
  await showSystemView(() => shareAsync(image, { mimeType: 'image/png', UTI: 'public.png' }));
  return taken;
}

/** Points. A square of this size stays below the 128 KB that WeChat takes. */
const coverSide = 320;

/** The top of the picture, uploaded: the WeChat library fetches covers over the network. */
async function uploadCover(image: string): Promise<ApiResult<UploadedFile>> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const small = await ImageManipulator.manipulate(image).resize({ width: coverSide }).renderAsync();
  const top = { originX: 0, originY: 0, width: coverSide, height: Math.min(coverSide, small.height) };
  const cover = await ImageManipulator.manipulate(small).crop(top).renderAsync();
  const { uri } = await cover.saveAsync({ format: SaveFormat.JPEG, compress: 0.8 });
  return uploadFile({ path: uri, mime: 'image/jpeg' }).finally(() => keptFiles.drop(uri));
}

const refused: ShareAnswer = { errorCode: -1, errorText: '微信没有接受分享' };
/** Where the image server refuses the cover, the WeChat library of Android never answers. */
const longestWait = 20_000;

async function sendCard({ image, ...card }: MiniProgramCard): Promise<ShareAnswer> {
  const { code, msg = '', item: cover } = await answerOf(() => uploadCover(image));
  if (code !== 0 || !cover) return { errorCode: code || -1, errorText: msg };
  const { shareMiniProgram: share, NativeWechatConstants: kinds } = await weChat();
  const kind = kinds.WXMiniProgramTypeRelease;
  const request = {
    ...card,
    coverUrl: imageUrl(cover.url),
    withShareTicket: false,
    miniProgramType: kind,
    // The library's types spell the field differently from the code that reads it.
    miniprogramType: kind,
    scene: kinds.WXSceneSession,
  };
  try {
    const shared = share(request).then(() => taken);
    return await answerWithin(longestWait, shared, refused);
  } catch (reason) {
    return typeof reason === 'string' ? { ...refused, errorText: reason } : refused;
  }
}

export function shareMiniProgram(card: MiniProgramCard): Promise<ShareAnswer> {
  return sendCard(card).finally(toast.loading('分享中，请稍等...'));
}
