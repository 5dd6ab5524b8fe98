/** Makes the client start without a network: a worker of the browser keeps its files (see scripts/finishWebBuild.ts). */
export async function keepClient(): Promise<void> {
  // Only a build has files to keep.
  if (process.env.NODE_ENV !== 'production') return;
  // Only over https and on this machine does a browser offer it.
  await navigator.serviceWorker?.register('/keeper.js');
}
