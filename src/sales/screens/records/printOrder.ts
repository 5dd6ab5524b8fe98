import { apiRequest } from '@/core/api';
import { companyHas, getPrintConfigs, getSalesDeparts } from '@/core/login';
import { printDocument } from '@/printing';
import type { SalesOrderPrintRecord } from '../../rules/storedOrder';

const salesBusiness = 3;

/** The names that head the ticket: the sales department's and the one of the print settings. */
function withTitles(order: SalesOrderPrintRecord): SalesOrderPrintRecord {
  const department =
    companyHas('saleDepartment') && order.departId
      ? getSalesDeparts().find(({ id, note }) => note && String(id) === String(order.departId))
      : undefined;
  const { title } = getPrintConfigs(salesBusiness);
  return {
    ...order,
    ...(department && { saleDepartNote: department.note }),
    ...(title && { printTitle: title }),
  };
}

export function printOrder(id: number, count?: () => unknown): Promise<void> {
  return printDocument({
    fetch: () => apiRequest('/app/sale/print', { id }),
    complete: withTitles,
    ticket: ({ printSaleOrder }) => printSaleOrder,
    count,
  });
}
