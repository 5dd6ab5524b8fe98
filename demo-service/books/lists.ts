import type { ApiResult, PageResult } from '../../src/core/api/contract';
import type { NumberLike } from '../../src/core/numbers';
import { matches, page } from '../handlers';
import type { SampleCompany } from '../sample';
import { sum } from './bills';
import { documentsOf } from './documents';
import type { KindName } from './kinds';
import type { BookDocument, DocumentHeader } from './types';

type Choice = NumberLike | readonly NumberLike[];

/** What lists are asked with, under all the names in use; absent, null and empty ask for everything. */
export interface Asked {
  criteria?: string | null;
  condition?: string | null;
  keyword?: string | null;
  status?: Choice;
  orderStatus?: Choice;
  financialStatus?: Choice;
  subType?: Choice;
  merchantId?: Choice;
  customerId?: Choice;
  customerIds?: Choice;
  supplierId?: Choice;
  workerIds?: Choice;
  departIds?: Choice;
  warehouseId?: Choice;
  warehouseIds?: Choice;
  goodsIds?: Choice;
  startDate?: NumberLike;
  endDate?: NumberLike;
  currentPage?: number | string;
  pageSize?: number | string;
}

function chosen(choice: Choice, value: unknown): boolean {
  const wanted = (Array.isArray(choice) ? choice : [choice]).filter(
    (one) => one !== null && one !== undefined && one !== '',
  );
  return wanted.length === 0 || wanted.some((one) => Number(one) === Number(value));
}

/** What was chosen in the filters of a list, and what a document has there. */
function choicesOf(asked: Asked, document: BookDocument): [Choice, unknown][] {
  const { merchantId, partnerId, customerId, supplierId, companyWorkerId, workerId } = document;
  const partner = merchantId ?? partnerId ?? customerId ?? supplierId;
  return [
    [asked.status ?? asked.orderStatus, document.status],
    [asked.financialStatus, document.financialStatus],
    [asked.subType, document.subType],
    // Without a customer some lists ask for customer 0.
    [asked.merchantId || null, partner],
    [asked.customerId || null, partner],
    [asked.supplierId || null, partner],
    [asked.customerIds, partner],
    [asked.workerIds, companyWorkerId ?? workerId],
    [asked.departIds, document.departId],
    [asked.warehouseIds ?? asked.warehouseId, document.warehouseId],
  ];
}

/** What a typed text is looked for in, beside the goods. */
const searched =
  'code merchantName partnerName customerName supplierName exPerson workerName worker name activityName'.split(
    ' ',
  );

const dayOf = ({ createdTime }: BookDocument) => createdTime.slice(0, 10);

/** The documents of some kinds that a list asks for, the newest first. */
export function searchDocuments(
  company: SampleCompany,
  kinds: KindName | readonly KindName[],
  asked: Asked,
): BookDocument[] {
  const typed = asked.criteria ?? asked.condition ?? asked.keyword;
  const { startDate, endDate, goodsIds } = asked;
  return documentsOf(company, ...[kinds].flat())
    .filter(
      (document) =>
        choicesOf(asked, document).every(([choice, value]) => chosen(choice, value)) &&
        (!startDate || dayOf(document) >= String(startDate)) &&
        (!endDate || dayOf(document) <= String(endDate)) &&
        (chosen(goodsIds, undefined) || document.lines.some(({ goodsId }) => chosen(goodsIds, goodsId))) &&
        matches(
          typed,
          ...searched.map((field) => document[field] as string),
          ...document.lines.flatMap(({ goodsName, barcode }) => [goodsName, barcode]),
        ),
    )
    .sort((a, b) => dayOf(b).localeCompare(dayOf(a)) || b.id - a.id);
}

/** A document as lists show it. */
export const headerOf = ({ lines: _, kind: __, ...header }: BookDocument): DocumentHeader => header;

/**
 * One page of found documents without their lines. The contract names the fields that a screen reads; most are stored as a
 * client sent them. `rowOf` makes what a list shows beyond them.
 */
export function pageOfDocuments<Row>(
  found: readonly BookDocument[],
  paging: Pick<Asked, 'currentPage' | 'pageSize'>,
  rowOf: (document: BookDocument) => object = headerOf,
): ApiResult<PageResult<Row>> {
  const { code, item } = page(found, paging);
  return {
    code,
    item: { list: (item?.list ?? []).map((document) => rowOf(document) as Row), total: found.length },
  };
}

/** The answer of a list call that asks in the usual way. */
export const listDocuments = <Row>(
  company: SampleCompany,
  kinds: KindName | readonly KindName[],
  asked: Asked,
): ApiResult<PageResult<Row>> => pageOfDocuments(searchDocuments(company, kinds, asked), asked);

/** The sum of one field over documents. */
export const total = (documents: readonly BookDocument[], field: string) =>
  sum(documents.map((document) => document[field] as NumberLike));
