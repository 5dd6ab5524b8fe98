import { markLeft, unmarkLeft } from '../leftData';
import { emptyTables, rebuildTables } from '../schema/statements';
import { store } from '../store';

/** On a full device and in a damaged file nothing can be changed: there the whole file goes. */
async function withoutData(sql: string, done?: () => Promise<void>): Promise<void> {
  await store
    .exec(sql)
    .catch(() => store.remove())
    .then(done)
    .catch((failure) => console.warn('offline data', failure));
}

/** Empties every offline table and keeps the tables. */
export const deleteSqliteTable = (): Promise<void> => withoutData(emptyTables);

/** Empties what a user leaves behind. What can't be emptied now goes before anybody reads it. */
export async function leaveOfflineData(loginPhone: string): Promise<void> {
  await markLeft(loginPhone);
  await withoutData(emptyTables, unmarkLeft);
}

/** Drops every offline table and makes them anew. Unsent work goes with them. */
export const revewTable = (): Promise<void> => withoutData(rebuildTables);
