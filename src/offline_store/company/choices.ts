import type { ApiResult, ReplyOf, RowOf } from '@/core/api';
import { lookingUp } from '../answering';
import { type Condition, every, holds, where } from '../conditions';
import type { Row } from '../schema/rows';
import { store } from '../store';

const named = (keyword: string | null | undefined, table: string): Condition | undefined => {
  const text = keyword?.trim();
  return text ? holds(text, `${table}.name`, `${table}.pinyin`, `${table}.pyjc`) : undefined;
};

type OfflineWorker = ReplyOf<'/common/company/worker/list/by/jobtitle/type'>[number];

/** The company's workers; a `jobTitleType` of 0 or more keeps those whose job title is of that type. */
export function getYwyList({
  keyword,
  jobTitleType = -1,
}: {
  keyword?: string | null;
  jobTitleType?: number;
} = {}) {
  return lookingUp(({ companyId }) => {
    const wanted = every(
      where('w.companyId = ?', companyId),
      named(keyword, 'w'),
      jobTitleType >= 0 && where('w.jobTitleId in (select id from job_title where type = ?)', jobTitleType),
    );
    return store.all<OfflineWorker>(
      `select w.id, w.userId, w.name, d.id as salePartmentId, d.name as salePartmentName
       from company_worker w left join sale_partment d on d.id = w.salePartmentId
       where ${wanted.sql} order by w.id`,
      wanted.values,
    );
  });
}

export function getCkList() {
  return lookingUp(({ companyId }) =>
    store.all<ReplyOf<'/common/warehouse/list'>[number]>(
      `select h.id, h.name, h.phone, h.area, h.address, h.status, h.major, h.moving, h.note, h.chargerId,
         w.name as chargerName
       from warehouse h left join company_worker w on w.id = h.chargerId where h.companyId = ? order by h.id`,
      [companyId],
    ),
  );
}

type CashAccount = RowOf<ReplyOf<'/company/cash/account/list'>>;

/** Cash accounts, the newest first. */
export function getZhList() {
  return lookingUp(({ companyId }) =>
    store.all<CashAccount & Pick<Row<'company_cash_account'>, 'accountType' | 'money'>>(
      'select * from company_cash_account where companyId = ? order by createdTime desc, id',
      [companyId],
    ),
  );
}

interface CustomerQuery {
  keyword?: string | null;
  customerId?: number | null;
}

/** Fifty customers at most; `workerId` is set where the signed-in worker serves the customer. */
export function getKhList({ keyword, customerId }: CustomerQuery = {}) {
  return lookingUp(({ companyId, workerId }) => {
    const wanted = every(
      where('c.companyId = ? and c.valid = 1 and coalesce(c.del, 0) = 0', companyId),
      named(keyword, 'c'),
      typeof customerId === 'number' && customerId >= 0 && where('c.id = ?', customerId),
    );
    return store.all<ReplyOf<'/customer/name/list'>[number] & { area: number; workerId: number | null }>(
      `select c.id, c.name, c.address, c.contactor, c.phone, c.businessArea as area,
         (select workerId from customer_worker tie
          where tie.companyId = c.companyId and tie.customerId = c.id and tie.workerId = ? limit 1) as workerId
       from customer c where ${wanted.sql} order by c.id limit 50`,
      [workerId, ...wanted.values],
    );
  });
}

/** Two hundred suppliers at most. */
export function getGhsList({ keyword }: { keyword?: string | null } = {}) {
  return lookingUp(({ companyId }) => {
    const wanted = every(
      where('s.companyId = ? and s.valid = 1 and s.del = 0', companyId),
      named(keyword, 's'),
    );
    return store.all<{ id: number; name: string; onlineId: number }>(
      `select s.id, s.name, s.onlineId from supplier s where ${wanted.sql} order by s.id limit 200`,
      wanted.values,
    );
  });
}

export function getYxbmListService(): Promise<ApiResult<ReplyOf<'/common/sale/partment/list'>>> {
  return lookingUp(({ companyId }) =>
    store.all('select * from sale_partment where companyId = ? order by id', [companyId]),
  );
}
