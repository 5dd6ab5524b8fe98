import { formatDateyyyyMMdd } from '@/core/dates';
import { busiConfigs } from '@/core/login';
import type { SaleCompany } from '../rules/saleCompany';

/** The company's switches and the day as they are now. */
export function saleCompany(): SaleCompany & { defaultSalesman: boolean } {
  const switches = busiConfigs() ?? {};
  return {
    productionTime: switches.productionTime === 1,
    batchEnable: switches.batchEnable === 1,
    saleDepartment: switches.saleDepartment === 1,
    stockViewPrice: switches.stockViewPrice === 1,
    defaultSalesman: switches.defaultSalesman === 1,
    today: formatDateyyyyMMdd(new Date()),
  };
}
