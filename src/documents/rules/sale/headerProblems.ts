import { isAwaited } from '@/core/choices';
import { departmentOf, type SaleLookups } from './saleBody';
import type { SaleCompany } from './saleCompany';
import type { SaleDocument } from './saleDocument';

type Headed = Pick<SaleDocument, 'header'>;

/** A document is sent with the name of its department: nothing is saved while that is on its way. */
export function departmentProblem(
  document: SaleDocument,
  { saleDepartment }: Pick<SaleCompany, 'saleDepartment'>,
  lookups: Pick<SaleLookups, 'departments'>,
): string | undefined {
  const late = saleDepartment && isAwaited(lookups.departments) && !departmentOf(document, lookups);
  return late ? '数据还没有加载，请稍后再试！' : undefined;
}

/** Somebody sells, and where the company has sales departments, for one of them. */
export function sellerProblem(
  document: SaleDocument,
  company: Pick<SaleCompany, 'saleDepartment'>,
  lookups: Pick<SaleLookups, 'departments'>,
): string | undefined {
  const { header } = document;
  if (!header.companyWorkerId) return '请选择业务员';
  if (company.saleDepartment && !header.departId) return '请选择营销部门';
  return departmentProblem(document, company, lookups);
}

export function warehouseProblem(
  { header }: Headed,
  { warehouses }: Pick<SaleLookups, 'warehouses'>,
): string | undefined {
  if (isAwaited(warehouses)) return '数据还没有加载，请稍后再试！';
  const known = warehouses.some(({ id }) => id === header.warehouseId);
  return known ? undefined : '仓库不正确或者没有选择仓库';
}
