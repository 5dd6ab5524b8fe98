import { formatDateyyyyMMdd } from '@/core/dates';
import { companyHas } from '@/core/login';
import type { SaleCompany } from '../rules';

/** The company's switches and the day as they are now. */
export function saleCompany(): SaleCompany & { defaultSalesman: boolean } {
  return {
    productionTime: companyHas('productionTime'),
    batchEnable: companyHas('batchEnable'),
    saleDepartment: companyHas('saleDepartment'),
    stockViewPrice: companyHas('stockViewPrice'),
    defaultSalesman: companyHas('defaultSalesman'),
    today: formatDateyyyyMMdd(new Date()),
  };
}
