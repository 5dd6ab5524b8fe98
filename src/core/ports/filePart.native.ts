import { File } from 'expo-file-system';
import type { FilePart, LocalFile } from './filePart';

export type { FilePart, LocalFile } from './filePart';

/** Expo's fetch, which stands in for React Native's, asks a part for its bytes; it refuses a part that names an address. */
export async function filePart({ path, mime, name: ownName }: LocalFile): Promise<FilePart> {
  const name = ownName ?? path.slice(path.lastIndexOf('/') + 1);
  return { name, value: { name, type: mime, bytes: () => new File(path).bytes() } };
}
