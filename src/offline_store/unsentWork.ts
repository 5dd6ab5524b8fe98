import { isCountedHere } from './counts/unsentCounts';
import { firstOwnId } from './schema/statements';
import { store } from './store';

/**
 * How many documents, visits and counted goods of this device the service has not got yet; undefined when the data can't
 * be read.
 */
export async function unsentWork(): Promise<number | undefined> {
  const [unsent] = await store
    .all<{ count: number }>(
      `select (select count(*) from business where id > ${firstOwnId})
         + (select count(*) from visiting where id > ${firstOwnId})
         + (select count(*) from inventory_item where ${isCountedHere}) as count`,
    )
    .catch(() => []);
  return unsent?.count;
}
