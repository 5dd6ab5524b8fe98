import type { ApiResult } from '@/core/api';
import { pageSizeNum } from '@/core/constants';
import { answering, refuse } from '../answering';
import { every, holds, where } from '../conditions';
import type { Row } from '../schema/rows';
import { store } from '../store';
import { asVisit, type OfflineVisit, today } from './visitRows';

export interface PageQuery {
  currentPage?: number;
  pageSize?: number;
}

/** Rows with their number beside them, not inside. */
export type Counted<Item> = ApiResult<Item[]> & { total?: number };

export async function counted<Item>(
  reply: Promise<ApiResult<{ rows: Item[]; total: number }>>,
): Promise<Counted<Item>> {
  const { item, ...result } = await reply;
  return item ? { ...result, item: item.rows, total: item.total } : result;
}

export const limits = ({ currentPage, pageSize }: PageQuery): [size: number, skipped: number] => {
  const size = pageSize || pageSizeNum;
  return [size, ((currentPage || 1) - 1) * size];
};

export interface CustomerToVisit
  extends Pick<Row<'customer'>, 'id' | 'address' | 'contactor' | 'phone' | 'location'> {
  customerId: number;
  customerName: string | null;
  visitLineId: null;
  customerTypeId: number | null;
  customerTypeName: string | null;
}

/** The company's customers to choose one from for a visit. */
export function getKhbfDatalist(
  query: PageQuery & { keyword?: string | null } = {},
): Promise<Counted<CustomerToVisit>> {
  const keyword = query.keyword?.trim();
  return counted(
    answering(async ({ companyId }) => {
      const wanted = every(
        where('c.companyId = ? and coalesce(c.del, 0) <> 1', companyId),
        keyword && holds(keyword, 'c.name', 'c.contactor'),
      );
      const [[count], rows] = await Promise.all([
        store.all<{ total: number }>(
          `select count(*) as total from customer c where ${wanted.sql}`,
          wanted.values,
        ),
        store.all<CustomerToVisit>(
          `select c.id, c.id as customerId, null as visitLineId, c.address, c.name as customerName, c.customerTypeId,
             kind.name as customerTypeName, c.contactor, c.phone, c.location
           from customer c left join company_cus_type kind
             on kind.id = c.customerTypeId and kind.companyId = c.companyId and kind.type = 2
           where ${wanted.sql} order by c.id limit ? offset ?`,
          [...wanted.values, ...limits(query)],
        ),
      ]);
      return { rows, total: count?.total ?? 0 };
    }),
  );
}

type VisitCard = Row<'customer'> & {
  /** When he last ordered something that was delivered. */
  lastBusiness: string | null;
  money: number | null;
  /** The last day before today on which anybody visited him. */
  lastVisit: string | null;
};

/** What a salesman should know of a customer on entering his store. */
export function getKhbfDetail(query?: { customerId?: number }): Promise<ApiResult<VisitCard>> {
  return answering(async ({ companyId }) => {
    const [card] = await store.all<VisitCard>(
      `select c.*,
         (select b.createdTime from business b where b.companyId = ? and b.merchantId = c.id and b.type = 3
            and b.status in (3, 4, 5) order by b.createdTime desc limit 1) as lastBusiness,
         (select a.money from customer_account a where a.companyId = ? and a.customerId = c.id limit 1) as money,
         (select max(v.visitDate) from visiting v where v.companyId = ? and v.customerId = c.id
            and v.visitDate <> ?) as lastVisit
       from customer c where c.id = ?`,
      [companyId, companyId, companyId, today(), query?.customerId ?? 0],
    );
    return card ?? refuse('客户查询出错！');
  });
}

/** The customer's latest visit, with the note that was left and what was said about it; or an empty record. */
export function getLastNoteAndCommentText(query?: {
  customerId?: number;
}): Promise<ApiResult<Partial<OfflineVisit>>> {
  return answering(async ({ companyId }) => {
    const [last] = await store.all<Row<'visiting'>>(
      // The visit in progress has no note yet, and would hide the last one from who comes back to it.
      `select * from visiting where companyId = ? and customerId = ? and status is not 0
       order by visitDate desc, id desc limit 1`,
      [companyId, query?.customerId ?? 0],
    );
    return last ? asVisit(last) : {};
  });
}
