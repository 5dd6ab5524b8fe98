import { Platform } from 'react-native';
import { settings } from '../settings';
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
  await shareAsync(image, { mimeType: 'image/png', UTI: 'public.png' });
  return taken;
}

/** WeChat takes covers of up to 128 KB. On Android the library could only fetch one over the network. */
async function coverOf(image: string): Promise<string> {
  if (Platform.OS !== 'ios') return '';
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const small = await ImageManipulator.manipulate(image).resize({ width: 400 }).renderAsync();
  return (await small.saveAsync({ format: SaveFormat.JPEG, compress: 0.6 })).uri;
}

export async function shareMiniProgram({ image, ...card }: MiniProgramCard): Promise<ShareAnswer> {
  const { shareMiniProgram: share, NativeWechatConstants: kinds } = await weChat();
  const kind = kinds.WXMiniProgramTypeRelease;
  const request = {
    ...card,
    coverUrl: await coverOf(image),
    withShareTicket: false,
    miniProgramType: kind,
    // The library's types spell the field differently from the code that reads it.
    miniprogramType: kind,
    scene: kinds.WXSceneSession,
  };
  try {
    await share(request);
    return taken;
  } catch (reason) {
    return { errorCode: -1, errorText: typeof reason === 'string' ? reason : '微信没有接受分享' };
  }
}
