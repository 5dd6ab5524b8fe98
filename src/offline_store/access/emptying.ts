import { emptyTables, rebuildTables } from '../schema/statements';
import { store } from '../store';

const quietly = (work: Promise<void>) => work.catch((failure) => console.warn('offline data', failure));

/** Empties every offline table and keeps the tables. What can't be deleted stays without a word. */
export async function deleteSqliteTable(): Promise<void> {
  await quietly(store.exec(emptyTables));
}

/** Drops every offline table and makes them anew, or leaves all as they were. Unsent work goes with them. */
export async function revewTable(): Promise<void> {
  await quietly(store.exec(rebuildTables));
}
