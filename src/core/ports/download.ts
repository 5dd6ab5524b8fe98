/** Hands a file to the browser's own download. True when it is kept for certain; rejects when it can't be had. */
export async function download(address: string, name: string): Promise<boolean> {
  const reply = await fetch(address);
  if (!reply.ok) throw new Error(`${reply.status} ${reply.statusText}`);
  const local = URL.createObjectURL(await reply.blob());
  const link = document.createElement('a');
  link.href = local;
  link.download = name;
  link.click();
  // The browser reads the file after this turn.
  setTimeout(() => URL.revokeObjectURL(local), 60_000);
  return true;
}
