import { columnsOf, tableNamed } from '../../../src/offline_store/testing';
import { localTime } from '../../clock';
import { handlers, reply } from '../../handlers';
import type { Company } from '../../installation';
import { addVisit } from '../field_work/visitRecords';
import { categoryTables } from './offlineTables';

/** A row as the client's table has it, in the company of whoever asks. */
function rowOf(table: string, row: object, companyId: number) {
  const columns = [...columnsOf(tableNamed(table)).values()];
  const own = { ...row, ...(columns.includes('companyId') && { companyId }) };
  return Object.fromEntries(Object.entries(own).filter(([field]) => columns.includes(field)));
}

/**
 * A device replaces rows by their ids and keeps all others: what it may still hold of a table, and the company no longer
 * has, is to be deleted there. Told each time, for it may not have arrived.
 */
function goneFrom(company: Company, sourceTableName: string, rows: readonly object[]) {
  const delivered = company.table<{ name: string; ids: number[] }>('deliveredRows', () => []);
  const ids = new Set(rows.flatMap((row) => ('id' in row ? [Number(row.id)] : [])));
  const before = delivered.find(({ name }) => name === sourceTableName);
  const gone = (before?.ids ?? []).filter((id) => !ids.has(id));
  if (before) before.ids = [...ids, ...gone];
  else delivered.push({ name: sourceTableName, ids: [...ids] });
  return gone.map((deleteId) => ({ sourceTableName, deleteId }));
}

export const offlineHandlers = handlers({
  '/open/api/data/synchronization/internal/offline/fetch': (
    { type, currentPage, pageSize },
    { company, user },
  ) => {
    const tables = Object.entries(categoryTables(company, type, user));
    const first = (currentPage - 1) * pageSize;
    const page = ([table, rows]: (typeof tables)[number]) => {
      const pageList = rows.slice(first, first + pageSize).map((row) => rowOf(table, row, user.companyId));
      return [table, { pageList }] as const;
    };
    const maxTotal = Math.max(0, ...tables.map(([, rows]) => rows.length));
    const isLast = maxTotal <= first + pageSize;
    return reply({
      // Old prices hold until all new ones are there.
      deleteRecordList: isLast ? tables.flatMap(([table, rows]) => goneFrom(company, table, rows)) : null,
      pageData: Object.fromEntries(tables.map(page)),
      maxTotal,
    });
  },
  '/visiting/daily/create/offline': (sent, { company }) => {
    for (const { inTime, outTime, ...visit } of sent) {
      const ended = localTime(outTime ?? inTime);
      addVisit(company, { ...visit, inTime: localTime(inTime), outTime: ended, status: 1 });
    }
    return reply(null);
  },
});
