import { formatNow } from '@/core/dates';
import type { Sql } from '@/core/ports/database';
import type { Worker } from '../answering';
import type { Row } from '../schema/rows';
import { firstOwnId } from '../schema/statements';

/** `outTIme` is the column's name; screens read `outTime`. */
export type OfflineVisit = Row<'visiting'> & { outTime: string | null; customerName?: string | null };

export const asVisit = <Stored extends Row<'visiting'>>(
  row: Stored,
): Stored & { outTime: string | null } => ({
  ...row,
  outTime: row.outTIme,
});

export const today = () => formatNow('yyyy-MM-dd');
export const now = () => formatNow('yyyy-MM-dd hh:mm:ss');

/**
 * The worker's visit that has not ended, of whichever day: it can't be sent before. One that he began with a network is
 * ended with a network: this device can't send it.
 */
export async function openVisit(
  sql: Sql,
  { companyId, workerId }: Worker,
): Promise<OfflineVisit | undefined> {
  const [open] = await sql.all<OfflineVisit>(
    `select v.*, c.name as customerName from visiting v left join customer c on c.id = v.customerId
     where v.companyId = ? and v.workerId = ? and v.status = 0 and v.id > ${firstOwnId}
     order by v.id limit 1`,
    [companyId, workerId],
  );
  return open && asVisit(open);
}

/** The day of the worker's visit to a customer on another day: the latest, or the first that is stored. */
export async function dayBefore(
  sql: Sql,
  { companyId, workerId }: Worker,
  customerId: number | null,
  which: 'latest' | 'first',
): Promise<string | null> {
  const [other] = await sql.all<{ visitDate: string }>(
    `select visitDate from visiting where companyId = ? and workerId = ? and customerId = ? and visitDate <> ?
     order by ${which === 'latest' ? 'visitDate desc, ' : ''}id limit 1`,
    [companyId, workerId, customerId, today()],
  );
  return other?.visitDate ?? null;
}
