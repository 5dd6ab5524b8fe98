import { Linking, Platform } from 'react-native';
import { confirm, dialogs } from '../ui/overlay/dialogs';
import type { Permission } from './permissions';

export type { Permission } from './permissions';

export function openAppSettings(): Promise<void> {
  return Linking.openSettings();
}

/** Several parts of a screen may ask at once: the user is told once. */
async function offerSettings(text: string): Promise<void> {
  if (dialogs.get().some((dialog) => dialog.kind === 'alert' && dialog.question.text === text)) return;
  if (await confirm({ text, ok: '去设置' })) void openAppSettings();
}

const askLocation = async () => (await import('expo-location')).requestForegroundPermissionsAsync();

async function askExactLocation(): Promise<boolean> {
  const { granted, canAskAgain, android, ios } = await askLocation();
  // It can be kilometres off.
  const rough = android?.accuracy === 'coarse' || ios?.accuracy === 'reduced';
  if (granted && rough) void offerSettings('现在只能取得大致位置，请在设置中允许使用精确位置！');
  if (!granted && !canAskAgain) void offerSettings('没有定位权限，请在设置中允许使用位置！');
  return granted && !rough;
}

const askCamera = async () => (await import('expo-image-picker')).requestCameraPermissionsAsync();

async function askPhotos(): Promise<boolean> {
  const { granted, canAskAgain } = await askCamera();
  if (!granted && !canAskAgain) void offerSettings('没有相机权限，请在设置中允许使用相机！');
  return granted;
}

/** Android 11 and later would refuse it, and an iPhone asks when a picture is really saved: sharing needs none. */
const asksToSave = () => Platform.OS === 'android' && Platform.Version < 30;

async function askToSave(): Promise<boolean> {
  return !asksToSave() || (await (await import('expo-media-library')).requestPermissionsAsync(true)).granted;
}

const ask: Record<Permission, () => Promise<boolean>> = {
  location: async () => (await askLocation()).granted,
  exactLocation: askExactLocation,
  camera: async () => (await askCamera()).granted,
  photos: askPhotos,
  saveImages: askToSave,
};

export const askPermission = (permission: Permission): Promise<boolean> => ask[permission]();
