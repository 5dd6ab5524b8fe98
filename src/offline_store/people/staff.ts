import { DatabaseClosed } from '@/core/ports/database';
import { refuse, type Worker } from '../answering';
import type { Row } from '../schema/rows';
import type { TableName } from '../schema/tables';
import { store } from '../store';

/** Why the database can't be read at all helps the user more than what was looked for. */
const refusing = (words: string) => (failure: unknown) =>
  refuse(failure instanceof DatabaseClosed ? failure.message : words);

/** A row by its id; `words` are for a database that fails. */
export async function rowOf<Table extends TableName>(
  table: Table,
  id: unknown,
  words: string,
): Promise<Row<Table> | undefined> {
  const [row] = await store
    .all<Row<Table>>(`select * from ${table} where id = ?`, [Number(id) || 0])
    .catch(refusing(words));
  return row;
}

/** A worker with the name of his sales department. */
export async function workerWithDepartment({ companyId }: Worker, id: unknown, words: string) {
  const [worker] = await store
    .all<Row<'company_worker'> & { departName: string | null }>(
      `select w.*, d.name as departName from company_worker w
         left join sale_partment d on d.id = w.salePartmentId and d.companyId = ?
       where w.id = ?`,
      [companyId, Number(id) || 0],
    )
    .catch(refusing(words));
  return worker;
}

const unplaced = { allData: null, lft: null, rgt: null };

/**
 * What the signed-in worker may see; who left the company sees and changes nothing of it. While no workers were
 * synchronised, it is what he entered himself.
 */
export async function ownRow(
  { companyId, workerId }: Worker,
  purpose: '查看' | '操作',
): Promise<Pick<Row<'company_worker'>, 'allData' | 'lft' | 'rgt'>> {
  const worker = await rowOf('company_worker', workerId, '账号信息查询出错！');
  if (worker?.companyId === companyId) return worker;
  const [colleague] = await store.all('select 1 from company_worker where companyId = ? limit 1', [
    companyId,
  ]);
  return colleague ? refuse(`对不起，非本公司员工无权${purpose}相关数据！`) : unplaced;
}
