import type { ApiResult } from '@/core/api';
import type { CustomerTerms } from '@/documents/rules';
import { answering, refused, type Worker } from '../answering';
import { basicPrices } from '../catalogue/getDdwGus';
import type { Row } from '../schema/rows';
import { store } from '../store';
import { usableBalances } from './usableBalances';

const noCustomer = '客户id为空，未找到客户！';

async function customerTerms({ companyId, workerId }: Worker, customerId: number): Promise<CustomerTerms> {
  const values = [customerId, companyId];
  const [[customer], [salesman], [customerAccount]] = await Promise.all([
    store.all<NonNullable<CustomerTerms['customer']>>(
      'select * from customer where id = ? and companyId = ?',
      values,
    ),
    store.all<{ workerId: number; worker: string; departId: number; departName: string }>(
      // On a device without workers nobody counts as gone, and nobody has a name but the user. He is left out, for documents
      // put him in where a customer has no salesman.
      `select coalesce(w.id, nullif(tie.workerId, ?)) as workerId, coalesce(w.name, '客户的业务员') as worker,
         tie.departId, d.name as departName
       from customer_worker tie left join company_worker w on w.id = tie.workerId
         left join sale_partment d on d.id = tie.departId
       where tie.customerId = ? and tie.companyId = ?
         and (w.id is not null or not exists (select 1 from company_worker where companyId = tie.companyId))
       order by tie.indx, tie.id limit 1`,
      [workerId, ...values],
    ),
    store.all<NonNullable<CustomerTerms['customerAccount']>>(
      `select a.*, ${usableBalances('customer')},
         (select orderCostRadio from company_conf where companyId = a.companyId) as orderCostRadio
       from customer_account a where a.customerId = ? and a.companyId = ? limit 1`,
      values,
    ),
  ]);
  return { customer: customer && { ...customer, ...salesman }, customerAccount };
}

/** A customer with his salesman and what he may still pay from his fund and fees. */
export async function getKhzhInfo(customerId?: number): Promise<ApiResult<CustomerTerms>> {
  if (!customerId) return refused(noCustomer);
  return answering((worker) => customerTerms(worker, customerId));
}

interface PriceQuery {
  customerId?: number;
  /** Empty for all goods. */
  goodsIdList?: readonly number[];
}

/** What a basic unit costs the customer, by goods id, as the goods picker has it. Goods without a price are missing. */
export async function getCpjgListByKh({
  customerId,
  goodsIdList,
}: PriceQuery = {}): Promise<ApiResult<Record<number, number>>> {
  if (!customerId || !goodsIdList) return { code: 0, item: {} };
  return answering(async ({ companyId }) => {
    const all = () =>
      store.all<{ id: number }>('select id from company_goods where companyId = ?', [companyId]);
    const wanted = goodsIdList.length > 0 ? goodsIdList : (await all()).map(({ id }) => id);
    return basicPrices({ companyId, customerId, goodsIdList: wanted });
  });
}

const copied = [
  'id',
  'name',
  'type',
  'phone',
  'contactor',
  'businessScope',
  'brandStr',
  'settlement',
  'businessArea',
  'invoiceTitle',
  'taxCode',
  'initialMoney',
  'province',
  'city',
  'county',
  'provinceId',
  'cityId',
  'countyId',
  'districts',
  'address',
  'vehicles',
  'legal',
  'note',
  'valid',
  'visitingId',
  'location',
  'reconciliationStartDate',
  'reconciliationDays',
].map((column) => `c.${column}`);

const unknownHere = {
  ...Object.fromEntries(
    [
      'industryId',
      'industryName',
      'districtId',
      'districtName',
      'accountName',
      'accountNumber',
      'accountPerson',
    ]
      .concat(['logo', 'logoUrl', 'logoFileName', 'logoSuffix', 'img', 'imgUrl', 'imgFileName', 'imgSuffix'])
      .map((field) => [field, '']),
  ),
  publishStatus: 0,
  workerNames: null,
  workerIds: null,
  visitLineId: null,
  lastBusiness: null,
  lastVisit: null,
};

/** A customer as the service's detail has him; what the device does not know is empty. */
export async function getKhInfo(customerId?: number): Promise<ApiResult<Partial<Row<'customer'>>>> {
  if (!customerId) return refused(noCustomer);
  return answering(async ({ companyId }) => {
    const [customer] = await store.all<Partial<Row<'customer'>>>(
      `select ${copied.join(', ')}, kind.id as customerTypeId, kind.name as customerTypeName,
         level.id as customerLevelId, level.name as customerLevelName, a.money, w.id as workerId, w.userId,
         w.name as workerName, case when w.id is not null then tie.indx end as indx,
         coalesce(c.onlineId, 0) <> 0 as createUserStatus
       from customer c
         left join company_cus_type kind on kind.id = c.customerTypeId and kind.type = 2
         left join company_cus_type level on level.id = c.customerLevelId and level.type = 3
         left join customer_account a on a.customerId = c.id and a.companyId = c.companyId
         left join customer_worker tie on tie.customerId = c.id and tie.companyId = c.companyId
         left join company_worker w on w.id = tie.workerId
       where c.id = ? and c.companyId = ? order by tie.indx, tie.id limit 1`,
      [customerId, companyId],
    );
    return { ...customer, ...unknownHere };
  });
}
