import type { ApiResult } from '@/core/api';
import { pageSizeNum } from '@/core/constants';
import { answering, refused } from '../answering';
import { anyOf, type Condition, either, every, where } from '../conditions';
import { ownRow } from '../people/staff';
import { type OfflinePage, pageOf } from '../rules/pageOf';
import type { Row } from '../schema/rows';
import { store } from '../store';
import { logTypes } from '../uploads/uploadLog';
import { withUploadState } from '../uploads/uploadState';

type Ids = readonly (number | string)[] | null;

/** Every filter is optional; an empty one leaves nothing out. */
export interface DocumentFilter {
  currentPage?: number;
  pageSize?: number;
  customerId?: number | string | null;
  /** "yyyy-MM-dd", both days included. */
  startDate?: string | null;
  endDate?: string | null;
  status?: Ids;
  /** 1 also finds documents without a financial state. */
  financialStatus?: Ids;
  settlement?: Ids;
  saleStyle?: Ids;
  reservedStr1?: Ids;
  warehouseIds?: Ids;
  workerIds?: Ids;
  /** Text in the partner's name, the code or the goods; sales lists call it so, purchase lists `condition`. */
  criteria?: string | null;
  condition?: string | null;
}

type DocumentRow = Row<'business'> & { uploadStatus: 0 | 1 | 2; uploadMsg: string; outboundId?: null };

/** Workers of the signed-in worker's branch; takes the company and the ends of the branch. */
const branch = '(select id from company_worker where companyId = ? and lft between ? and ?)';

interface ListKind {
  only: string;
  /** The columns of a worker by whom the list can be narrowed. */
  workers: readonly string[];
  dates: readonly string[];
  /** Which documents a worker without all data sees beside his own; each takes what `branch` takes. */
  seen: readonly string[];
  more?: { outboundId: null };
}

const ofSupplier = `merchantId in (select s.id from supplier s
  join company_worker w on w.id = s.workerId and w.companyId = s.companyId where w.companyId = ? and w.lft between ? and ?)`;

const kinds = {
  sale: {
    only: 'type = 3 and not (coalesce(createType, 0) = 2 and coalesce(status, 0) = 0)',
    workers: ['companyWorkerId'],
    dates: ['createdTime'],
    seen: [`companyWorkerId in ${branch}`],
    more: { outboundId: null },
  },
  purchase: {
    only: 'type = 1',
    workers: ['companyWorkerId'],
    dates: ['createdTime'],
    seen: [`companyWorkerId in ${branch}`, ofSupplier],
    more: { outboundId: null },
  },
  saleReturn: {
    only: 'type = 4',
    workers: ['companyWorkerId'],
    dates: ['createdTime', 'reservedStr6'],
    seen: [
      `companyWorkerId in ${branch} and exists (select 1 from customer_worker tie where
         tie.companyId = business.companyId and tie.customerId = merchantId and tie.workerId = companyWorkerId)`,
    ],
  },
  purchaseReturn: {
    only: 'type = 2 and subType = 2',
    workers: ['companyWorkerId', 'createdBy'],
    dates: ['createdTime'],
    seen: [`companyWorkerId in ${branch}`, ofSupplier],
  },
} satisfies Record<string, ListKind>;

/** Wanted values of a column; none leave nothing out. */
const oneOf = (column: string, wanted: Ids | undefined) => wanted?.length && anyOf(column, wanted);

function filtered(filter: DocumentFilter, { workers, dates }: ListKind): Condition {
  const { customerId, startDate, endDate, workerIds, financialStatus } = filter;
  const text = (filter.criteria ?? filter.condition)?.trim();
  const states = financialStatus?.map(Number) ?? [];
  return every(
    Number(customerId) > 0 && where('merchantId = ?', Number(customerId)),
    startDate && either(...dates.map((column) => where(`${column} >= ?`, `${startDate} 00:00:00`))),
    endDate && either(...dates.map((column) => where(`${column} <= ?`, `${endDate} 23:59:59`))),
    oneOf('status', filter.status),
    oneOf('coalesce(financialStatus, 0)', states.includes(1) ? [...states, 0] : states),
    oneOf('settlement', filter.settlement),
    oneOf('saleStyle', filter.saleStyle),
    oneOf('reservedStr1', filter.reservedStr1),
    oneOf('warehouseId', filter.warehouseIds),
    workerIds?.length && either(...workers.map((column) => anyOf(column, workerIds))),
    text &&
      where(
        `merchantName like ? or code like ? or id in (select businessId from business_item
           where companyId = business.companyId and (goodsName like ? or barcode like ?))`,
        ...Array.from({ length: 4 }, () => `%${text}%`),
      ),
  );
}

async function listOf(
  kind: ListKind,
  filter: DocumentFilter | undefined,
): Promise<ApiResult<OfflinePage<DocumentRow>>> {
  if (!filter) return refused('参数不能为空！');
  return answering(async (worker) => {
    const { companyId, workerId } = worker;
    const { allData, lft, rgt } = await ownRow(worker, '查看');
    const ofBranch = kind.seen.map((sql) => where(sql, companyId, lft, rgt));
    const wanted = every(
      where(`companyId = ? and ${kind.only}`, companyId),
      !allData && either(where('createdBy = ?', workerId), ...ofBranch),
      filtered(filter, kind),
    );
    const page = filter.currentPage || 1;
    const pageSize = filter.pageSize || pageSizeNum;
    const [[count], rows] = await Promise.all([
      store.all<{ total: number }>(
        `select count(*) as total from business where ${wanted.sql}`,
        wanted.values,
      ),
      store.all<Row<'business'>>(
        `select * from business where ${wanted.sql} order by createdTime desc, id desc limit ? offset ?`,
        [...wanted.values, pageSize, (page - 1) * pageSize],
      ),
    ]);
    const list = await withUploadState(rows, logTypes.document, companyId);
    return pageOf(
      list.map((row) => ({ ...row, ...kind.more })),
      count?.total ?? 0,
      page,
      pageSize,
    );
  });
}

/** The documents on this device, newest first, each with the state of its upload. */
export const getXsdList = (filter?: DocumentFilter) => listOf(kinds.sale, filter);
export const getCgdList = (filter?: DocumentFilter) => listOf(kinds.purchase, filter);
export const getXsthdList = (filter?: DocumentFilter) => listOf(kinds.saleReturn, filter);
export const getCgthdList = (filter?: DocumentFilter) => listOf(kinds.purchaseReturn, filter);
