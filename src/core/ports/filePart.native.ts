import type { FilePart, LocalFile } from './filePart';

export type { FilePart, LocalFile } from './filePart';

/** React Native's FormData reads the file itself when it gets its address, name and type. */
export async function filePart(file: LocalFile): Promise<FilePart> {
  const name = file.name ?? file.path.slice(file.path.lastIndexOf('/') + 1);
  return { name, value: { uri: file.path, name, type: file.mime } };
}
