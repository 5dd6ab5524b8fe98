import { type NumberLike, numberOf } from '../../src/core/numbers';
import type { GoodsLine } from '../../src/documents/rules';
import type { SampleCompany } from '../sample';
import { day } from '../sample/random';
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

/** Given or worked out by the books, whatever a client sends. */
const own = new Set('id kind code financialStatus createdTime lines'.split(' '));
const amounts = new Set(
  'totalAmount totalNumber fullCutAmount orientMoney subCost otherFees fund fees paidMoney discount money payMoney bonus'.split(
    ' ',
  ),
);

/** Amounts travel as typed; the books hold numbers. */
function changesIn(sent: Partial<BookDocument>): object {
  const fields = Object.entries(sent).filter(([field]) => !own.has(field));
  return Object.fromEntries(
    fields.map(([field, value]) => [field, amounts.has(field) ? numberOf(value as NumberLike) : value]),
  );
}

const quantityOf = (lines: readonly GoodsLine[]) => sum(lines.map(({ basicNumber }) => basicNumber));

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
  Object.assign(document, changesIn(fields));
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
  return document;
}
