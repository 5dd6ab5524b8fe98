import type { CustomerTerms } from '@/documents/rules';
import { refuse, type Worker } from '../answering';
import { store } from '../store';

/** What synchronised documents, not yet booked, will take from the balances. */
const held = (amount: string) => `(select total(${amount}) from business b
  where b.companyId = a.companyId and b.merchantId = a.customerId
    and (b.type = 5 and b.status in (2, 3) or b.type = 4 and b.financialStatus in (2, 3)))`;

/** A customer with his salesman and what he may still pay from his fund and fees. */
export async function customerTerms({ companyId }: Worker, customerId: number): Promise<CustomerTerms> {
  if (!customerId) refuse('客户id为空，未找到客户！');
  const values = [customerId, companyId];
  const [[customer], [salesman], [customerAccount]] = await Promise.all([
    store.all<NonNullable<CustomerTerms['customer']>>(
      'select * from customer where id = ? and companyId = ?',
      values,
    ),
    store.all<{ workerId: number; worker: string; departId: number; departName: string }>(
      `select tie.workerId, w.name as worker, d.id as departId, d.name as departName
       from customer_worker tie left join company_worker w on w.id = tie.workerId
         left join sale_partment d on d.id = tie.departId
       where tie.customerId = ? and tie.companyId = ? order by tie.indx, tie.id limit 1`,
      values,
    ),
    store.all<NonNullable<CustomerTerms['customerAccount']>>(
      `select a.*,
         coalesce(a.money, 0) - ${held('case b.type when 5 then b.fund else coalesce(b.totalAmount, 0) - coalesce(b.fund, 0) - coalesce(b.fees, 0) end')} as leftMoney,
         coalesce(a.cost, 0) - ${held('b.fees')} as leftCost,
         (select orderCostRadio from company_conf where companyId = a.companyId) as orderCostRadio
       from customer_account a where a.customerId = ? and a.companyId = ? limit 1`,
      values,
    ),
  ]);
  return { customer: customer && { ...customer, ...salesman }, customerAccount };
}
