import { randomString } from '../numbers';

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

// Old browsers have none, nor has a page without encryption.
const locks: LockManager | undefined = navigator.locks;
const lockOf = (page = '') => `page ${page}`;

/** Names this page as long as it is open; nothing where its end can't be told. */
export const thisPage = locks && randomString(12);
// It goes with the page.
void locks?.request(lockOf(thisPage), () => new Promise(() => {}));

/** Runs a task for a page of this browser once that is closed. Resolves when it is done, or at once while the page is open. */
export async function onceClosed(page: string | undefined, task: () => Promise<void>): Promise<void> {
  if (!locks) return task();
  const done = await locks.request(lockOf(page), { ifAvailable: true }, async (lock) => {
    if (lock) await task();
    return lock !== null;
  });
  if (!done) void locks.request(lockOf(page), task);
}

/** Starts the client in this page anew. */
export function startAnew(): void {
  window.location.replace('/');
}
