export async function saveImage(path: string): Promise<void> {
  const { Asset } = await import('expo-media-library');
  await Asset.create(path);
}
