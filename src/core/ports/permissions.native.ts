import { Linking, Platform } from 'react-native';
import { ofOneUser } from '../storage/ofOneUser';
import { confirm } from '../ui/overlay/dialogs';
import type { Permission } from './permissions';

export type { Permission } from './permissions';

export function openAppSettings(): Promise<void> {
  return Linking.openSettings();
}

let offering = false;
// A question that was open for the last user is never answered.
ofOneUser(() => {
  offering = false;
});

/** Several parts of a screen may ask at once: the user is told once. */
async function offerSettings(text: string): Promise<void> {
  if (offering) return;
  offering = true;
  if (await confirm({ text, ok: '去设置' })) void openAppSettings();
  offering = false;
}

async function askLocation(): Promise<boolean> {
  const { requestForegroundPermissionsAsync } = await import('expo-location');
  const { granted, android, ios } = await requestForegroundPermissionsAsync();
  // A rough position can be kilometres off.
  const rough = android?.accuracy === 'coarse' || ios?.accuracy === 'reduced';
  if (granted && rough) void offerSettings('现在只能取得大致位置，请在设置中允许使用精确位置！');
  return granted && !rough;
}

const askCamera = async () => (await import('expo-image-picker')).requestCameraPermissionsAsync();

async function askPhotos(): Promise<boolean> {
  const { granted, canAskAgain } = await askCamera();
  if (!granted && !canAskAgain) void offerSettings('没有相机权限，请在设置中允许使用相机！');
  return granted;
}

/** From Android 11 on an app saves its own pictures without a permission, and would be refused the one of old. */
const savesFreely = () => Platform.OS === 'android' && Platform.Version >= 30;

async function askToSave(): Promise<boolean> {
  return savesFreely() || (await (await import('expo-media-library')).requestPermissionsAsync(true)).granted;
}

const ask: Record<Permission, () => Promise<boolean>> = {
  location: askLocation,
  camera: async () => (await askCamera()).granted,
  photos: askPhotos,
  saveImages: askToSave,
};

export const askPermission = (permission: Permission): Promise<boolean> => ask[permission]();
