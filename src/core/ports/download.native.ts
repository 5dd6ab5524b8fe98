import { Platform } from 'react-native';

const gaveUp = (failure: unknown) => (failure as { code?: string }).code === 'ERR_PICKER_CANCELLED';

/** Apps can't write into the public folders themselves: the user chooses where the file is kept. */
export async function download(address: string, name: string): Promise<boolean> {
  const { Directory, File, Paths } = await import('expo-file-system');
  // Phones refuse an address with a blank or, older iPhones, with Chinese letters.
  const { href } = new URL(address);
  const file = await File.downloadFileAsync(href, new File(Paths.cache, name), { idempotent: true });
  if (Platform.OS === 'ios') {
    const { shareAsync } = await import('expo-sharing');
    await shareAsync(file.uri);
    // The system's sheet does not tell what became of the file.
    return false;
  }
  try {
    const folder = await Directory.pickDirectoryAsync();
    // Android adds another ending to a name that does not fit the type; to this one all do.
    folder.createFile(name, 'application/octet-stream').write(await file.bytes());
    return true;
  } catch (failure) {
    if (gaveUp(failure)) return false;
    throw failure;
  } finally {
    file.delete();
  }
}
