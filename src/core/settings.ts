/** In the browser the client and the service share one origin; a phone names the service's address itself. */
const ownOrigin =
  process.env.EXPO_OS === 'web' && typeof window !== 'undefined' ? window.location.origin : '';
const server = process.env.EXPO_PUBLIC_SERVER || ownOrigin || 'http://10.0.2.2:8320';

/**
 * Everything that an operator sets for his own service. Expo replaces each variable at build time by its literal name.
 * The demo service reads the signature's parts here too, so this file imports nothing that needs a phone or a browser.
 */
export const settings = {
  apiBase: process.env.EXPO_PUBLIC_API_BASE || `${server}/api`,
  imageServer: process.env.EXPO_PUBLIC_IMAGE_SERVER || `${server}/serverimg`,
  signPrefix: process.env.EXPO_PUBLIC_SIGN_PREFIX || 'phoneside',
  signSalt1: process.env.EXPO_PUBLIC_SIGN_SALT_1 || 'demo1',
  signSalt2: process.env.EXPO_PUBLIC_SIGN_SALT_2 || 'dem2',
  mapKeyAndroid: process.env.EXPO_PUBLIC_MAP_KEY_ANDROID || '',
  mapKeyIos: process.env.EXPO_PUBLIC_MAP_KEY_IOS || '',
  wechatAppId: process.env.EXPO_PUBLIC_WECHAT_APP_ID || '',
  wechatMiniAppId: process.env.EXPO_PUBLIC_WECHAT_MINI_APP_ID || '',
  wechatUniversalLink: process.env.EXPO_PUBLIC_WECHAT_UNIVERSAL_LINK || '',
  hotline: process.env.EXPO_PUBLIC_HOTLINE || '400-000-0000',
  defaultCity: process.env.EXPO_PUBLIC_DEFAULT_CITY || '郑州市',
  mapSourceTag: process.env.EXPO_PUBLIC_MAP_SOURCE_TAG || 'brisvane',
  operatorName: process.env.EXPO_PUBLIC_OPERATOR_NAME || 'Brisvane 运营方',
  operatorAddress: process.env.EXPO_PUBLIC_OPERATOR_ADDRESS || '请在设置中填写运营方地址',
  operatorEmail: process.env.EXPO_PUBLIC_OPERATOR_EMAIL || 'service@example.com',
  website: process.env.EXPO_PUBLIC_WEBSITE || 'https://example.com',
  legalDate: process.env.EXPO_PUBLIC_LEGAL_DATE || '2026-01-01',
} as const;
