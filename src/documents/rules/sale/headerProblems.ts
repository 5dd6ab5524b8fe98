import type { SaleLookups } from './saleBody';
import type { SaleCompany } from './saleCompany';
import type { SaleDocument } from './saleDocument';

type Headed = Pick<SaleDocument, 'header'>;

/** Somebody sells, and where the company has sales departments, for one of them. */
export function sellerProblem(
  { header }: Headed,
  { saleDepartment }: Pick<SaleCompany, 'saleDepartment'>,
): string | undefined {
  if (!header.companyWorkerId) return '请选择业务员';
  return saleDepartment && !header.departId ? '请选择营销部门' : undefined;
}

export function warehouseProblem(
  { header }: Headed,
  { warehouses }: Pick<SaleLookups, 'warehouses'>,
): string | undefined {
  const known = warehouses.some(({ id }) => id === header.warehouseId);
  return known ? undefined : '仓库不正确或者没有选择仓库';
}
