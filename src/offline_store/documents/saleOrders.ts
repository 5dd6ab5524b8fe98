import type { ApiResult } from '@/core/api';
import { type NewSalesOrder, settlementMode } from '@/documents/rules';
import { answering, refuse, type Worker } from '../answering';
import { store } from '../store';
import { documentKinds, saveDocument } from './documentStore';

const named = async (table: 'company_worker' | 'customer', id: number | null, { companyId }: Worker) =>
  (
    await store.all<{ name: string }>(`select * from ${table} where id = ? and companyId = ?`, [
      id,
      companyId,
    ])
  )[0];

/** Stores a sales order on this device until its upload and answers its id there. */
export function saveXsd(
  order: Omit<NewSalesOrder, 'id'> & { id?: number | null },
): Promise<ApiResult<number>> {
  return answering(async (worker) => {
    const { itemVoList, businessAccountList, ...header } = order;
    if (!itemVoList.length) refuse('请选择销售产品!');
    if (!(header.merchantId > 0)) refuse('请选择客户!');
    // Further checks of the order have their place here: a pure rule over it.
    const salesmanId = header.companyWorkerId ?? worker.workerId;
    const [customer, salesman] = await Promise.all([
      named('customer', header.merchantId, worker),
      named('company_worker', salesmanId, worker),
    ]);
    return saveDocument(worker, {
      id: order.id,
      header: {
        ...(header as object),
        merchantName: customer?.name ?? header.merchantName,
        companyName: worker.companyName,
        companyPhone: worker.loginPhone,
        companyWorker: worker.realname,
        subCost: header.settlement === settlementMode.prepaid ? 0 : header.subCost,
        createType: 1,
        financialStatus: 1,
        type: documentKinds.sale,
      },
      lines: itemVoList.map((line) => (line.gift === 1 ? { ...line, price: 0 } : line)),
      accounts: (businessAccountList ?? []).map((account) => ({
        ...account,
        workerId: salesmanId,
        workerName: salesman?.name,
      })),
    });
  });
}
