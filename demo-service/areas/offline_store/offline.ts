import { columnsOf, tableNamed } from '../../../src/offline_store/testing';
import { localTime } from '../../clock';
import { handlers, reply } from '../../handlers';
import { addVisit } from '../field_work/visitRecords';
import { categoryTables } from './offlineTables';

/** A row as the client's table has it, in the company of whoever asks. */
function rowOf(table: string, row: object, companyId: number) {
  const columns = [...columnsOf(tableNamed(table)).values()];
  const own = { ...row, ...(columns.includes('companyId') && { companyId }) };
  return Object.fromEntries(Object.entries(own).filter(([field]) => columns.includes(field)));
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
    return reply({
      pageData: Object.fromEntries(tables.map(page)),
      maxTotal: Math.max(0, ...tables.map(([, rows]) => rows.length)),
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
