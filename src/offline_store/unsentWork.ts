import { firstOwnId } from './schema/statements';
import { store } from './store';

/** How many documents, visits and counted goods of this device the service has not got yet. */
export async function unsentWork(): Promise<number> {
  const own = ['business', 'visiting', 'inventory_item'].map(
    (table) => `(select count(*) from ${table} where id > ${firstOwnId})`,
  );
  const [unsent] = await store.all<{ count: number }>(`select ${own.join(' + ')} as count`).catch(() => []);
  return unsent?.count ?? 0;
}
