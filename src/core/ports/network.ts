export async function getNetwork(): Promise<boolean> {
  return navigator.onLine;
}

/** Reports the present state at once and every change after it. */
export function watchNetwork(report: (connected: boolean) => void): () => void {
  const tell = () => report(navigator.onLine);
  tell();
  window.addEventListener('online', tell);
  window.addEventListener('offline', tell);
  return () => {
    window.removeEventListener('online', tell);
    window.removeEventListener('offline', tell);
  };
}
