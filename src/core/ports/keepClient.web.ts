/** Makes the client start without a network: a worker of the browser keeps its files (see scripts/finishWebBuild.ts). */
export async function keepClient(): Promise<void> {
  // Only a build has files to keep.
  if (process.env.NODE_ENV !== 'production') return;
  // Only over https and on this machine does a browser offer it.
  const keeper = await navigator.serviceWorker?.register('/keeper.js');
  const fetching = keeper?.installing;
  if (!fetching) return;
  await new Promise<void>((kept, failed) => {
    fetching.addEventListener('statechange', () => {
      if (fetching.state === 'redundant') failed(new Error('the client was not kept'));
      else kept();
    });
  });
}
