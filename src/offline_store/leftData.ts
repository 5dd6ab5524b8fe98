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

/** Whether the data are this user's, who left them when nobody could empty them. */
export async function isLeftBy(loginPhone: string | undefined): Promise<boolean> {
  return loginPhone !== undefined && (await storage.get(mark)) === loginPhone;
}

export async function emptyLeft({ exec }: SqlDriver): Promise<void> {
  if (!(await storage.get(mark))) return;
  await exec(`begin;${emptyTables};commit`);
  await unmarkLeft();
}
