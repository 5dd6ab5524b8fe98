import { companyHas, getPrintConfigs, getSalesDeparts } from '@/core/company';

interface Sale {
  departId?: number | string | null;
  saleDepartNote?: string | null;
  printTitle?: string | null;
}

const salesBusiness = 3;

/** The names that head a sales ticket: the sales department's and the one of the print settings. */
export function withSaleTitles<Document extends Sale>(sale: Document): Document {
  const department =
    companyHas('saleDepartment') && sale.departId
      ? getSalesDeparts().find(({ id, note }) => note && String(id) === String(sale.departId))
      : undefined;
  const { title } = getPrintConfigs(salesBusiness);
  return {
    ...sale,
    ...(department && { saleDepartNote: department.note }),
    ...(title && { printTitle: title }),
  };
}
