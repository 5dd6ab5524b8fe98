import type { ApiResult } from '@/core/api';
import { lxkd_cgbjdStorageName, lxkd_xsbjdStorageName } from '@/core/constants';
import { formatNow } from '@/core/dates';
import type { Sql } from '@/core/ports/database';
import { storage } from '@/core/storage';
import { answering, refuse, type Worker } from '../answering';
import { anyOf } from '../conditions';
import type { OfflineDocument } from '../rules/uploadBody';
import { putRows } from '../schema/putRows';
import type { Row } from '../schema/rows';
import { firstOwnId } from '../schema/statements';
import { store } from '../store';
import { isUnanswered, logTypes, refuseWhileSending, writeLog } from '../uploads/uploadLog';

export const documentKinds = { purchase: 1, purchaseReturn: 2, sale: 3, saleReturn: 4 } as const;

interface GivenDocument {
  /** Of a document that is stored already. */
  id?: number | null;
  /** What the kind of document sets and the screen filled in. Null empties a stored field, nothing keeps it. */
  header: { type: number; [column: string]: unknown };
  /** What only a new document gets. */
  first?: Partial<Row<'business'>>;
  lines: readonly object[];
  accounts: readonly object[];
  /** Said when the stored document is gone. */
  gone?: string;
  /** Refuses a change that the stored document forbids. */
  accept?: (stored: Row<'business'>) => void;
}

const said = (fields: object) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== undefined));

async function refuseChange(sql: Sql, id: number): Promise<void> {
  refuseWhileSending(logTypes.document, id);
  // A change would never reach the service if it holds the document already.
  if (await isUnanswered(sql, logTypes.document, id))
    refuse('上次上传没有得到答复，服务器可能已经收到，请先核对再上传或删除！');
  // A change of it would stay here for good.
  if (id <= firstOwnId) refuse('这张单据已经在服务器上，请联网后修改！');
}

/** Asked before a stored document is opened: nobody should hear only at its save that it can't be changed. */
export const mayChange = (id: number): Promise<ApiResult<void>> => answering(() => refuseChange(store, id));

async function storedHeader(
  sql: Sql,
  id: number,
  { header, gone = '这张单据已经上传或删除，不能再修改！', accept }: GivenDocument,
): Promise<Row<'business'>> {
  await refuseChange(sql, id);
  const [stored] = await sql.all<Row<'business'>>('select * from business where id = ?', [id]);
  if (stored?.type !== header.type) return refuse(gone);
  accept?.(stored);
  return stored;
}

/** Where the changes to an order that waits here are kept until they are saved. */
export const changesOf = {
  sale: (id: number) => `${lxkd_xsbjdStorageName}-${id}` as const,
  purchase: (id: number) => `${lxkd_cgbjdStorageName}-${id}` as const,
};

export async function hasChanges(id: number): Promise<boolean> {
  const keys = [changesOf.sale(id), changesOf.purchase(id)];
  const kept = await Promise.all(keys.map((key) => storage.get(key)));
  return kept.some((text) => text !== null);
}

/** Once an order has left the device. That can't fail any more, and nobody ever asks for them again. */
export const forgetChanges = (id: number) =>
  storage.remove(changesOf.sale(id), changesOf.purchase(id)).catch(() => undefined);

export async function removeDocument(sql: Sql, id: number): Promise<void> {
  await sql.run('delete from business_account where businessId = ?', [id]);
  await sql.run('delete from business_item where businessId = ?', [id]);
  await sql.run('delete from business where id = ?', [id]);
}

/** Stores a document with its lines and accounts, all or nothing, and answers its id. */
export function saveDocument(worker: Worker, document: GivenDocument): Promise<number> {
  const { companyId, companyName, workerId, realname } = worker;
  const { id, header, first, lines, accounts } = document;
  const now = formatNow('yyyy-MM-dd hh:mm:ss');
  const made = { companyId, createdBy: workerId, createdTime: now, revision: 0 };
  return store.transaction(async (sql) => {
    const stored = id ? await storedHeader(sql, id, document) : undefined;
    if (stored) await removeDocument(sql, stored.id);
    const old = stored
      ? { ...stored, updatedBy: workerId, updatedTime: now }
      : { ...made, createByName: realname, printTimes: 0, ...first };
    const own = { companyId, companyName, createType: 1, financialStatus: 1, id: stored?.id };
    await putRows(sql, 'business', [{ ...old, ...said(header), ...own }]);
    const [{ businessId } = { businessId: 0 }] = await sql.all<{ businessId: number }>(
      'select last_insert_rowid() as businessId',
    );
    // Their old ids would replace the rows of the document that they were copied from.
    const part = { ...made, businessId, id: null };
    await putRows(
      sql,
      'business_item',
      lines.map((line) => ({ ...line, ...part })),
    );
    await putRows(
      sql,
      'business_account',
      accounts.map((account) => ({ ...account, ...part, approved: 0 })),
    );
    return businessId;
  });
}

/** The documents of these ids, each whole. */
export async function readDocuments(ids: readonly number[]): Promise<OfflineDocument[]> {
  const of = (column: string) => `where ${anyOf(column, ids).sql} order by id`;
  const { values } = anyOf('id', ids);
  const [headers, lines, accounts] = await Promise.all([
    store.all<Row<'business'>>(`select * from business ${of('id')}`, values),
    store.all<Row<'business_item'>>(`select * from business_item ${of('businessId')}`, values),
    store.all<Row<'business_account'>>(`select * from business_account ${of('businessId')}`, values),
  ]);
  return headers.map((header) => ({
    header,
    lines: lines.filter(({ businessId }) => businessId === header.id),
    accounts: accounts.filter(({ businessId }) => businessId === header.id),
  }));
}

export async function deleteStored({ companyId }: Worker, id: number, words: string): Promise<void> {
  await store.transaction(async (sql) => {
    const [own] = await sql.all('select 1 from business where id = ? and companyId = ?', [id, companyId]);
    if (!own) refuse('对不起，该账号无权操作相关数据！');
    refuseWhileSending(logTypes.document, id);
    await removeDocument(sql, id);
    await writeLog(sql, { type: logTypes.deletedDocument, businessId: id, companyId, result: 1, msg: words });
  });
  await forgetChanges(id);
}
