import { Platform } from 'react-native';
import { settings } from '../../settings';

type Sdk = typeof import('expo-gaode-map');

const key = Platform.OS === 'ios' ? settings.mapKeyIos : settings.mapKeyAndroid;

let loading: Promise<Sdk | undefined> | undefined;

async function start(): Promise<Sdk> {
  const sdk = await import('expo-gaode-map');
  // The user has agreed to the privacy policy, which names the map service, before any screen can ask for a map.
  sdk.ExpoGaodeMapModule.setPrivacyConfig({ hasShow: true, hasContainsPrivacy: true, hasAgree: true });
  sdk.ExpoGaodeMapModule.initSDK({ androidKey: settings.mapKeyAndroid, iosKey: settings.mapKeyIos });
  return sdk;
}

/** The phones' map SDK, ready to use; nothing when the operator has set no key for it, or it does not start. */
export async function mapSdk(): Promise<Sdk | undefined> {
  if (!key) return undefined;
  loading ??= start().catch((failure) => {
    console.warn('map', failure);
    return undefined;
  });
  return loading;
}
