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

function answer(taken: boolean): ShareAnswer {
  return taken ? { errorCode: 0, errorText: '' } : { errorCode: -1, errorText: '微信没有接受分享' };
}

/** To a single chat. Rejects when WeChat refuses the picture, for example because it is too large. */
export async function shareImage(image: string): Promise<ShareAnswer> {
  const { shareImage: share, NativeWechatConstants: scenes } = await weChat();
  return answer(await share({ src: image, scene: scenes.WXSceneSession }));
}

export async function shareMiniProgram({ image, ...card }: MiniProgramCard): Promise<ShareAnswer> {
  const { shareMiniProgram: share, NativeWechatConstants: scenes } = await weChat();
  return answer(
    await share({
      ...card,
      coverUrl: image,
      miniProgramType: scenes.WXMiniProgramTypeRelease,
      scene: scenes.WXSceneSession,
    }),
  );
}
