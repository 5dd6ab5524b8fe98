import type { File as LocalFile } from 'expo-file-system';
import { Platform } from 'react-native';
import { showSystemView } from '../ui/overlay/systemView';

const gaveUp = (failure: unknown) => (failure as { code?: string }).code === 'ERR_PICKER_CANCELLED';

/** Phones refuse an address with a blank or, older iPhones, with Chinese letters; Android also with these. */
function addressOf(address: string): string {
  const { origin, pathname, search } = new URL(address);
  return origin + (pathname + search).replace(/[[\]{}|\\^`]|%(?![\da-f]{2})/gi, encodeURIComponent);
}

/** The name comes from somebody else's address: it must stand for no folder. Android opens no file with these. */
const fileName = (name: string) => name.replace(/[/\\[\]|]/g, '').replace(/^\.+/, '') || '文件';

/** The system's sheet does not tell what became of the file. */
async function handOver({ uri }: LocalFile): Promise<boolean> {
  const { shareAsync } = await import('expo-sharing');
  await showSystemView(() => shareAsync(uri));
  return false;
}

async function keepInFolder(file: LocalFile): Promise<boolean> {
  const { Directory } = await import('expo-file-system');
  try {
    const folder = await Directory.pickDirectoryAsync();
    // Android adds another ending to a name that does not fit the type; to this one all do.
    folder.createFile(file.name, 'application/octet-stream').write(await file.bytes());
    return true;
  } catch (failure) {
    if (gaveUp(failure)) return false;
    throw failure;
  }
}

/** Apps can't write into the public folders themselves: the user chooses where the file is kept. */
export async function download(address: string, name: string): Promise<boolean> {
  const { Directory, File, Paths } = await import('expo-file-system');
  const folder = new Directory(Paths.cache, 'downloads');
  folder.create({ idempotent: true, intermediates: true });
  const file = new File(folder, fileName(name));
  try {
    await File.downloadFileAsync(addressOf(address), file, { idempotent: true });
    return await (Platform.OS === 'ios' ? handOver(file) : keepInFolder(file));
  } finally {
    if (file.exists) file.delete();
  }
}
