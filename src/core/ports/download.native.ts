/** Fetches the file and lets the user choose where it is kept: apps can't write into the public folder themselves. */
export async function download(address: string, name: string): Promise<void> {
  const [{ File, Paths }, { shareAsync }] = await Promise.all([
    import('expo-file-system'),
    import('expo-sharing'),
  ]);
  const target = new File(Paths.cache, name);
  if (target.exists) target.delete();
  const file = await File.downloadFileAsync(address, target);
  await shareAsync(file.uri, { dialogTitle: name });
}
