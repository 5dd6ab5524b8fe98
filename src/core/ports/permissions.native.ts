import { Linking } from 'react-native';
import type { Permission } from './permissions';

export type { Permission } from './permissions';

const ask: Record<Permission, () => Promise<{ granted: boolean }>> = {
  location: async () => (await import('expo-location')).requestForegroundPermissionsAsync(),
  camera: async () => (await import('expo-image-picker')).requestCameraPermissionsAsync(),
  photos: async () => (await import('expo-image-picker')).requestCameraPermissionsAsync(),
  saveImages: async () => (await import('expo-media-library')).requestPermissionsAsync(true),
};

export async function askPermission(permission: Permission): Promise<boolean> {
  const { granted } = await ask[permission]();
  return granted;
}

export function openAppSettings(): Promise<void> {
  return Linking.openSettings();
}
