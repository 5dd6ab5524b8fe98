/** Another page of this browser changed what is stored under `key`. */
export function watchOtherPages(
  key: string,
  changed: (before: string | null, now: string | null) => void,
): () => void {
  const hear = ({ key: name, oldValue, newValue }: StorageEvent) => {
    if (name === key) changed(oldValue, newValue);
  };
  window.addEventListener('storage', hear);
  return () => window.removeEventListener('storage', hear);
}

/**
 * Runs a task in one page of this browser only: now, or once the page that ran it is closed. Resolves when it is done or
 * left to another page.
 */
export async function inOnePage(name: string, task: () => Promise<void>): Promise<void> {
  // Old browsers have none, nor has a page without encryption.
  const locks: LockManager | undefined = navigator.locks;
  if (!locks) return task();
  const tryTo = (ifAvailable: boolean) =>
    new Promise<boolean>((answer) => {
      const run = async (lock: Lock | null) => {
        if (!lock) return answer(false);
        await task().finally(() => answer(true));
        // The lock goes with the page.
        await new Promise(() => {});
      };
      locks.request(name, { ifAvailable }, run).catch(() => answer(false));
    });
  if (!(await tryTo(true))) void tryTo(false);
}

/** Starts the client in this page anew. */
export function startAnew(): void {
  window.location.replace('/');
}
