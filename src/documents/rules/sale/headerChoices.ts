import type { SaleLookups } from './saleBody';
import { type Warehouse, type Worker, warehouseDefault, warehouseOfStyle } from './saleDefaults';
import type { SaleDocument } from './saleDocument';

/** The salesman brings his department along; without one of his own any can be chosen. */
export function chooseSalesman(
  document: SaleDocument,
  companyWorkerId: number,
  { workers }: Pick<SaleLookups, 'workers'>,
  withDepartment: boolean,
): SaleDocument {
  const worker = workers.find(({ id }) => id === companyWorkerId);
  const header = { ...document.header, companyWorkerId, companyWorker: worker?.name };
  if (!withDepartment) return { ...document, header };
  const departId = worker?.salePartmentId;
  return { ...document, header: { ...header, departId }, departmentLocked: Boolean(departId) };
}

/**
 * The workers may come after the customer who was chosen here: the salesman whom he brought has his department only then.
 */
export function withLateDepartment(document: SaleDocument, workers: readonly Worker[]): SaleDocument {
  const { header, customerId, stored } = document;
  if (header.departId || customerId === 0 || customerId === stored?.header.merchantId) return document;
  const departId = workers.find(({ id }) => id === header.companyWorkerId)?.salePartmentId;
  return departId ? { ...document, departmentLocked: true, header: { ...header, departId } } : document;
}

/**
 * Moves the document to the warehouse that a new sale style or salesman asks for. One chosen by hand stays as long as
 * both stay.
 */
export function followWarehouse(
  document: SaleDocument,
  before: SaleDocument,
  warehouses: readonly Warehouse[],
): SaleDocument {
  const { header, saleStyle } = document;
  if (saleStyle === before.saleStyle && header.companyWorkerId === before.header.companyWorkerId)
    return document;
  const warehouse = warehouseOfStyle(warehouses, saleStyle, header.companyWorkerId);
  return warehouse ? { ...document, header: { ...header, warehouseId: warehouse.id } } : document;
}

/** The warehouse of a new document, unless it has one. Where its salesman was there first, it is the one that he asks for. */
export function withUsualWarehouse(
  document: SaleDocument,
  warehouses: readonly Warehouse[],
  workerId: number | undefined,
): SaleDocument {
  const { header, saleStyle } = document;
  const { warehouseId, companyWorkerId } = header;
  if (warehouseId) return document;
  const asked = companyWorkerId ? warehouseOfStyle(warehouses, saleStyle, companyWorkerId) : undefined;
  const usual = asked ?? warehouseDefault(warehouses, workerId);
  return { ...document, header: { ...header, warehouseId: usual?.id } };
}
