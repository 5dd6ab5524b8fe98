import { type NumberLike, numberOf } from '../../src/core/numbers';
import type { GoodsLine } from '../../src/documents/rules';
import { now } from '../clock';
import type { SampleCompany } from '../sample';
import { sum } from './bills';
import { isPosted, type KindName, kinds, partnerOf } from './kinds';
import { post } from './post';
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

/** The next number of a kind: XSCK2512230041. */
function nextCode(company: SampleCompany, kind: KindName, date: string): string {
  const codes = [...company.documents, ...company.deletedDocuments].flatMap((one) =>
    one.kind === kind ? (one.code ?? []) : [],
  );
  const numbers = codes.map((code) => Number(code.slice(-4)));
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

/** Given or worked out by the books, whatever a client sends. */
const own = new Set('id kind code financialStatus createdTime lines'.split(' '));
const numbers = new Set(
  [
    'totalAmount totalNumber fullCutAmount orientMoney subCost otherFees fund fees paidMoney discount money payMoney bonus',
    'number basicNumber price reservedNumber2 reservedNumber3 reservedNumber5',
    'companyWorkerId exPersonId warehouseId settlement',
  ].flatMap((fields) => fields.split(' ')),
);

/** Amounts travel as typed and some ids as text; the books hold numbers. */
function withNumbers<Sent extends object>(sent: Sent): Sent {
  const read = (field: string, value: unknown) =>
    typeof value === 'string' && numbers.has(field) ? numberOf(value) : value;
  return Object.fromEntries(
    Object.entries(sent).map(([field, value]) => [field, read(field, value)]),
  ) as Sent;
}

/** Every line has an id that it keeps. */
function numbered(document: BookDocument, lines: readonly { id?: number | null }[]): GoodsLine[] {
  let last = Math.max(document.id * 1000, ...lines.map(({ id }) => id ?? 0));
  return lines.map((line) => withNumbers({ ...line, id: line.id ?? ++last })) as object[] as GoodsLine[];
}

/** Enters one document, or changes the stored one that `sent.id` names, and posts what its state calls for. */
export function enterDocument(
  entering: Entering,
  kind: KindName,
  sent: object,
  lines?: readonly object[] | null,
): BookDocument {
  const { company, user } = entering;
  const fields = sent as Partial<BookDocument>;
  const stored = fields.id ? findDocument(company, fields.id, kind) : undefined;
  const createdTime = fields.createdTime ?? now();
  const { type, subType } = kinds[kind];
  const ids = [...company.documents, ...company.deletedDocuments].map(({ id }) => id);
  const document: BookDocument = stored ?? {
    id: Math.max(0, ...ids) + 1,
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
  const changes = Object.entries(withNumbers(fields)).filter(([field]) => !own.has(field));
  Object.assign(document, Object.fromEntries(changes));
  Object.assign(document, names(company, document));
  if (lines) {
    document.lines = numbered(document, lines);
    document.totalNumber = sum(document.lines.map(({ basicNumber }) => basicNumber));
  }
  if (isPosted(document) && !document.auditor) {
    Object.assign(document, { auditor: user.realname, auditTime: now() });
  }
  if (!stored) company.documents.push(document);
  post(company, document);
  return document;
}
