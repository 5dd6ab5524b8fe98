import { type NumberLike, numberOf } from '../../src/core/numbers';
import type { GoodsLine } from '../../src/documents/rules';
import type { SampleCompany } from '../sample';
import { day } from '../sample/random';
import { sum } from './bills';
import { isPosted, type KindName, kindOf, kinds, partnerOf } from './kinds';
import { post, unpost } from './post';
import type { BookDocument } from './types';

/** Who enters a document, and into which company's books. */
export interface Entering {
  company: SampleCompany;
  user: { realname: string };
}

/** The documents of some kinds in the order of their entry. */
export function documentsOf({ documents }: SampleCompany, ...wanted: KindName[]): BookDocument[] {
  return documents.filter(({ kind }) => wanted.includes(kind as KindName));
}

export function findDocument(company: SampleCompany, id: NumberLike, ...wanted: KindName[]) {
  return company.documents.find(
    (one) => one.id === Number(id) && (wanted.length === 0 || wanted.includes(one.kind as KindName)),
  );
}

const now = () => `${day(0)} ${new Date().toTimeString().slice(0, 8)}`;

/** The next number of a kind: XSCK2512230041. */
function nextCode(company: SampleCompany, kind: KindName, date: string): string {
  const numbers = documentsOf(company, kind).map(({ code }) => Number(code.slice(-4)));
  const number = Math.max(0, ...numbers) + 1;
  return `${kinds[kind].prefix}${date.slice(2, 10).replaceAll('-', '')}${String(number).padStart(4, '0')}`;
}

/** Names beside the ids that a client sends. */
function names({ workers, warehouses, customers, suppliers }: SampleCompany, document: BookDocument) {
  const nameIn = (rows: readonly { id: number; name: string }[], id: unknown) =>
    rows.find((row) => row.id === Number(id))?.name;
  const partners = partnerOf(document) === 'supplier' ? suppliers : customers;
  return {
    companyWorker: nameIn(workers, document.companyWorkerId) ?? document.companyWorker,
    warehouseName: nameIn(warehouses, document.warehouseId) ?? document.warehouseName,
    merchantName: document.merchantName ?? nameIn(partners, document.merchantId),
  };
}

const amounts =
  'totalAmount totalNumber fullCutAmount orientMoney subCost otherFees fund fees paidMoney discount money payMoney bonus';

/** Amounts travel as typed; the books hold numbers. */
function withNumbers(fields: Partial<BookDocument>): Partial<BookDocument> {
  const typed = amounts.split(' ').filter((field) => typeof fields[field] === 'string');
  return {
    ...fields,
    ...Object.fromEntries(typed.map((field) => [field, numberOf(fields[field] as string)])),
  };
}

const quantityOf = (lines: readonly GoodsLine[]) => sum(lines.map(({ basicNumber }) => basicNumber));

/** The goods document that follows an order takes over its changes until it is audited. */
function follow(entering: Entering, order: BookDocument): void {
  const { becomes } = kindOf(order);
  if (!becomes?.states.includes(order.status)) return;
  const follower = findDocument(entering.company, order[becomes.link] as number);
  if (follower?.status === 4) return;
  const { code: _, type, subType, auditor, auditTime, lines, ...header } = order;
  const status = order.status === 4 ? 2 : order.status;
  const taken = { ...header, id: follower?.id, status, orderId: order.id, [becomes.link]: undefined };
  const copied = lines.map((line) => ({ ...line }));
  order[becomes.link] = saveDocument(entering, becomes.kind as KindName, taken, copied).id;
}

/** An order is done when the goods document that follows it is. */
function lead(company: SampleCompany, follower: BookDocument): void {
  const order = follower.orderId ? findDocument(company, follower.orderId as number) : undefined;
  if (order && follower.status === 4) order.status = 4;
}

/**
 * Enters a document, or changes the stored one that `sent.id` names, and posts what its state calls for. Fields that are
 * not sent stay as they were.
 */
export function saveDocument(
  entering: Entering,
  kind: KindName,
  sent: object,
  lines?: readonly object[] | null,
): BookDocument {
  const { company, user } = entering;
  const fields = sent as Partial<BookDocument>;
  const stored = fields.id ? findDocument(company, fields.id, kind) : undefined;
  const createdTime = stored?.createdTime ?? fields.createdTime ?? now();
  const { type, subType } = kinds[kind];
  const document: BookDocument = stored ?? {
    id: Math.max(0, ...company.documents.map(({ id }) => id)) + 1,
    kind,
    code: fields.code ?? nextCode(company, kind, createdTime),
    status: 0,
    financialStatus: 1,
    type,
    subType,
    createdTime,
    createByName: user.realname,
    lines: [],
  };
  const { id: _, code: __, kind: ___, financialStatus: ____, lines: _____, ...changes } = withNumbers(fields);
  Object.assign(document, changes, { createdTime });
  Object.assign(document, names(company, document));
  if (lines) {
    document.lines = lines as GoodsLine[];
    document.totalNumber = quantityOf(document.lines);
  }
  if (isPosted(document) && !document.auditor) {
    Object.assign(document, { auditor: user.realname, auditTime: now() });
  }
  if (!stored) company.documents.push(document);
  post(company, document);
  follow(entering, document);
  lead(company, document);
  return document;
}

/** Takes a document and what it moved out of the books; false when it is not there. */
export function removeDocument(company: SampleCompany, id: NumberLike): boolean {
  const place = company.documents.findIndex((one) => one.id === Number(id));
  const [document] = place < 0 ? [] : company.documents.splice(place, 1);
  if (!document) return false;
  unpost(company, document.id);
  const order = document.orderId ? findDocument(company, document.orderId as number) : undefined;
  const link = order && kindOf(order).becomes?.link;
  if (order && link) order[link] = 0;
  const { becomes } = kindOf(document);
  if (becomes && document[becomes.link]) removeDocument(company, document[becomes.link] as number);
  return true;
}
