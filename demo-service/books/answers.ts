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

/** Answers a save or an audit: a header without `id` is a new document. What is audited stays as it is. */
export function storeDocument(
  entering: Entering,
  kind: KindName,
  header: object,
  lines?: readonly object[] | null,
): ApiResult<null> {
  const { id } = header as { id?: number | null };
  const stored = id ? findDocument(entering.company, id, kind) : undefined;
  if (id && !stored) return refuse(gone);
  if (stored && isFinal(stored)) return refuse('单据已审核，不能修改');
  saveDocument(entering, kind, header, lines);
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
  const settled = company.accountMovements.some(
    ({ documentId, settles = 0 }) => ids.includes(settles) && !ids.includes(documentId),
  );
  if (settled) return refuse('单据已有收付款或对账，不能删除');
  removeDocument(company, document.id);
  return reply(null);
}
