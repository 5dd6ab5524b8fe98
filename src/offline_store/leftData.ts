import type { SqlDriver } from '@/core/ports/database';
import { storage } from '@/core/storage';
import { emptyTables } from './schema/statements';

const mark = 'leftOfflineDataOf';

/** From now on the data can't be read before they are emptied. */
export async function markLeft(loginPhone: string): Promise<void> {
  // Whoever came after him has never read them.
  if (!(await storage.get(mark))) await storage.set(mark, loginPhone);
}

export const unmarkLeft = (): Promise<void> => storage.remove(mark);

/** True when this user comes back to data that nobody could empty since: they are his again. */
export async function takesBack(loginPhone: string | undefined): Promise<boolean> {
  if (!loginPhone || (await storage.get(mark)) !== loginPhone) return false;
  await unmarkLeft();
  return true;
}

export async function emptyLeft({ exec }: SqlDriver): Promise<void> {
  if (!(await storage.get(mark))) return;
  await exec(`begin;${emptyTables};commit`);
  await unmarkLeft();
}
