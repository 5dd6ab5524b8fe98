import { formatNow } from '@/core/dates';
import type { Sql } from '@/core/ports/database';
import { refuse, type Worker } from '../answering';
import type { StoredDocument } from '../rules/saleUpload';
import { putRows } from '../schema/putRows';
import type { Row } from '../schema/rows';
import { store } from '../store';
import { logTypes, refuseWhileSending, refuseWhileUnanswered, writeLog } from '../uploads/uploadLog';

export const documentKinds = { purchase: 1, purchaseReturn: 2, sale: 3, saleReturn: 4 } as const;

interface GivenDocument {
  /** Of a document that is stored already. */
  id?: number | null;
  /** What the kind of document sets and what the screen filled in; a field that is empty now must be given as null. */
  header: Partial<Row<'business'>>;
  lines: readonly object[];
  accounts: readonly object[];
}

export async function removeDocument(sql: Sql, id: number): Promise<void> {
  await sql.run('delete from business_account where businessId = ?', [id]);
  await sql.run('delete from business_item where businessId = ?', [id]);
  await sql.run('delete from business where id = ?', [id]);
}

/** Stores a document with its lines and accounts, all or nothing, and answers its id. */
export function saveDocument(
  worker: Worker,
  { id, header, lines, accounts }: GivenDocument,
): Promise<number> {
  const { companyId, workerId, realname } = worker;
  const now = formatNow('yyyy-MM-dd hh:mm:ss');
  const made = { companyId, createdBy: workerId, createdTime: now, revision: 0 };
  return store.transaction(async (sql) => {
    if (id) await refuseWhileUnanswered(sql, logTypes.document, id);
    const [stored] = id ? await sql.all<Row<'business'>>('select * from business where id = ?', [id]) : [];
    if (id && !stored) refuse('这张单据已经上传或删除，不能再修改！');
    if (id) await removeDocument(sql, id);
    const old = stored
      ? { ...stored, updatedBy: workerId, updatedTime: now }
      : { ...made, createByName: realname, printTimes: 0 };
    await putRows(sql, 'business', [{ ...old, ...header, companyId, id: stored?.id }]);
    const [{ businessId } = { businessId: 0 }] = await sql.all<{ businessId: number }>(
      'select last_insert_rowid() as businessId',
    );
    // Their old ids would replace the rows of the document that they were copied from.
    const own = { ...made, businessId, id: null };
    await putRows(
      sql,
      'business_item',
      lines.map((line) => ({ ...line, ...own })),
    );
    await putRows(
      sql,
      'business_account',
      accounts.map((account) => ({ ...account, ...own, approved: 0 })),
    );
    return businessId;
  });
}

/** The documents of these ids, each whole. */
export async function readDocuments(ids: readonly number[]): Promise<StoredDocument[]> {
  const wanted = [JSON.stringify(ids)];
  const of = (column: string) => `where ${column} in (select value from json_each(?)) order by id`;
  const [headers, lines, accounts] = await Promise.all([
    store.all<Row<'business'>>(`select * from business ${of('id')}`, wanted),
    store.all<Row<'business_item'>>(`select * from business_item ${of('businessId')}`, wanted),
    store.all<Row<'business_account'>>(`select * from business_account ${of('businessId')}`, wanted),
  ]);
  return headers.map((header) => ({
    header,
    lines: lines.filter(({ businessId }) => businessId === header.id),
    accounts: accounts.filter(({ businessId }) => businessId === header.id),
  }));
}

export function deleteDocument({ companyId }: Worker, id: number, words: string): Promise<void> {
  return store.transaction(async (sql) => {
    const [own] = await sql.all('select 1 from business where id = ? and companyId = ?', [id, companyId]);
    if (!own) refuse('对不起，该账号无权操作相关数据！');
    refuseWhileSending(logTypes.document, id);
    await removeDocument(sql, id);
    await writeLog(sql, { type: logTypes.deletedDocument, businessId: id, companyId, result: 1, msg: words });
  });
}
