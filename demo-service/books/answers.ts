import type { ApiResult } from '../../src/core/api/contract';
import type { NumberLike } from '../../src/core/numbers';
import { refuse, reply } from '../handlers';
import type { SampleCompany } from '../sample';
import { type Entering, findDocument } from './documents';
import { isFinal, type KindName } from './kinds';
import { removeDocument, saveDocument } from './orders';
import type { BookDocument } from './types';

const gone = '单据不存在或已删除';

/** Answers a call that asks for one document. */
export function showDocument<Reply>(
  company: SampleCompany,
  kinds: KindName | readonly KindName[],
  id: NumberLike,
  show: (document: BookDocument) => Reply,
): ApiResult<Reply> {
  const document = findDocument(company, id, ...[kinds].flat());
  return document ? reply(show(document)) : refuse(gone);
}

/**
 * Answers a save or an audit: a header without `id` is a new document. What is audited or settled stays as it is;
 * `problem` says what else speaks against it.
 */
export function storeDocument(
  entering: Entering,
  kind: KindName,
  header: object,
  { lines, problem }: { lines?: readonly object[] | null; problem?: () => string | false | undefined } = {},
): ApiResult<null> {
  const { id } = header as { id?: number | null };
  const stored = id ? findDocument(entering.company, id, kind) : undefined;
  if (id && !stored) return refuse(gone);
  if (stored && isFinal(stored)) return refuse('单据已审核，不能修改');
  if (stored && isSettled(entering.company, [stored.id])) return refuse('单据已有收付款或对账，不能修改');
  const said = problem?.();
  if (said) return refuse(said);
  saveDocument(entering, kind, header, lines);
  return reply(null);
}

/** Whether receipts, payments or statements settle one of these documents. */
function isSettled({ accountMovements }: SampleCompany, ids: readonly number[]): boolean {
  return accountMovements.some(
    ({ documentId, settles = 0 }) => ids.includes(settles) && !ids.includes(documentId),
  );
}

/** Takes an audit back: the document waits for another one. */
export function unauditDocument(entering: Entering, kind: KindName, id: NumberLike): ApiResult<null> {
  const document = findDocument(entering.company, id, kind);
  if (!document) return refuse(gone);
  if (!isFinal(document)) return refuse('单据未审核');
  if (isSettled(entering.company, [document.id])) return refuse('单据已有收付款或对账，不能反审核');
  saveDocument(entering, kind, { id: document.id, status: 3, auditor: undefined, auditTime: undefined });
  return reply(null);
}

/** Deletes a document, and what follows an order, unless receipts, payments or statements settle them. */
export function deleteDocument(
  company: SampleCompany,
  kinds: KindName | readonly KindName[],
  id: NumberLike,
): ApiResult<null> {
  const document = findDocument(company, id, ...[kinds].flat());
  if (!document) return refuse(gone);
  const going = company.documents.filter((one) => one.id === document.id || one.orderId === document.id);
  const ids = going.map((one) => one.id);
  if (isSettled(company, ids)) return refuse('单据已有收付款或对账，不能删除');
  removeDocument(company, document.id);
  return reply(null);
}
