import { Platform } from 'react-native';

export async function saveImage(path: string): Promise<void> {
  const { Asset, requestPermissionsAsync } = await import('expo-media-library');
  if (Platform.OS === 'ios') await requestPermissionsAsync(true);
  await Asset.create(path);
}
