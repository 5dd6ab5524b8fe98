import { companyHas } from '@/core/company';
import { lineContext } from '../entry/lineContext';
import type { SaleCompany } from '../rules/sale/saleDocument';

/** The company's switches and the day as they are now. */
export function saleCompany(): SaleCompany & { defaultSalesman: boolean } {
  return {
    ...lineContext(),
    saleDepartment: companyHas('saleDepartment'),
    stockViewPrice: companyHas('stockViewPrice'),
    defaultSalesman: companyHas('defaultSalesman'),
  };
}
