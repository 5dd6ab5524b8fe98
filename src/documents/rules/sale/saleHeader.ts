import { type Choices, isAwaited } from '@/core/choices';
import { notLoaded } from '@/core/problem';
import type { CashAccount } from '../amounts/money';
import type { Found } from '../checks/spokenFailure';
import { named } from '../named';
import { type SaleCompany, type SaleDocument, saleStyles } from './saleDocument';

export interface Warehouse {
  id: number;
  name: string;
  /** The worker who keeps it. */
  chargerId?: number;
  chargerName?: string;
  /** 1 for the main warehouse. */
  major?: number;
}

export interface Worker {
  id: number;
  name: string;
  /** His sales department. */
  salePartmentId?: number;
}

interface SalesDepartmentOption {
  id: number;
  name: string;
}

/** The lists from which a document's header is filled. */
export interface SaleLookups {
  workers: Worker[];
  warehouses: Choices<Warehouse>;
  departments: Choices<SalesDepartmentOption>;
  cashAccounts: CashAccount[];
}

/** The warehouse that a worker keeps, else the main one. */
export function warehouseDefault(
  warehouses: readonly Warehouse[],
  workerId: number | undefined,
): Warehouse | undefined {
  const own = workerId ? warehouses.find(({ chargerId }) => chargerId === workerId) : undefined;
  return own ?? warehouses.find(({ major }) => major === 1);
}

/** Goods sold from the car leave the salesman's own warehouse, all others the main one. */
export function warehouseOfStyle(
  warehouses: readonly Warehouse[],
  saleStyle: number,
  salesmanId: number | undefined,
): Warehouse | undefined {
  return warehouseDefault(warehouses, saleStyle === saleStyles.byCar ? salesmanId : undefined);
}

interface Salesman {
  companyWorkerId?: number;
  companyWorker?: string;
  departId?: number;
}

export interface SignedInWorker {
  workerId?: number;
  realname?: string;
  departId?: number;
}

/** The customer's own salesman, unless the company has every user sell for himself. */
export function salesmanDefault(
  customer: { workerId?: number; worker?: string; departId?: number },
  workers: Choices<Worker>,
  user: SignedInWorker,
  alwaysUser: boolean,
): Salesman & { departmentLocked: boolean } {
  const departId = workers.find(({ id }) => id === customer.workerId)?.salePartmentId;
  // A device that never fetched the workers has no departments to choose from either.
  const noWorkers = workers.length === 0 && !workers.missing;
  const salesman =
    customer.workerId && !alwaysUser
      ? {
          companyWorkerId: customer.workerId,
          companyWorker: customer.worker,
          departId: noWorkers ? customer.departId || user.departId : departId,
        }
      : { companyWorkerId: user.workerId, companyWorker: user.realname, departId: user.departId };
  return { ...salesman, departmentLocked: Boolean(departId) };
}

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

/** A warehouse that nobody chose by hand: the terms of a customer who was just chosen may still move the document on. */
const movedTo = (document: SaleDocument, warehouseId: number | undefined): SaleDocument => ({
  ...document,
  header: { ...document.header, warehouseId },
  chosenWith: document.chosenWith && { ...document.chosenWith, warehouseId },
});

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
  return warehouse ? movedTo(document, warehouse.id) : document;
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
  return movedTo(document, (asked ?? warehouseDefault(warehouses, workerId))?.id);
}

type Headed = Pick<SaleDocument, 'header'>;

/** The sales department by the name that it is sent with. */
export function departmentOf(
  { header, stored }: SaleDocument,
  { departments }: Pick<SaleLookups, 'departments'>,
) {
  const { departId, departName } = stored?.header ?? {};
  return named(departments, header.departId, { id: departId, name: departName });
}

/** The warehouse by the name that it is sent with. */
export function warehouseOf(
  { header, stored }: SaleDocument,
  { warehouses }: Pick<SaleLookups, 'warehouses'>,
) {
  const { warehouseId, warehouseName } = stored?.header ?? {};
  return named(warehouses, header.warehouseId, { id: warehouseId, name: warehouseName });
}

/** A document is sent with the name of its department: nothing is saved while that is on its way. */
export function departmentProblem(
  document: SaleDocument,
  { saleDepartment }: Pick<SaleCompany, 'saleDepartment'>,
  lookups: Pick<SaleLookups, 'departments'>,
): string | undefined {
  const late = saleDepartment && isAwaited(lookups.departments) && !departmentOf(document, lookups);
  return late ? notLoaded : undefined;
}

/**
 * What is said of a document without a department, where it needs one: it comes with the salesman, and he with the
 * customer's terms.
 */
export function noDepartment(
  { account, refused }: SaleDocument,
  { workers }: { workers: Choices<Worker> },
  words: string,
): string {
  const late = isAwaited(workers) || (!account && !refused?.account);
  return late ? notLoaded : words;
}

/** Somebody sells, and where the company has sales departments, for one of them. */
export function sellerProblem(
  document: SaleDocument,
  company: Pick<SaleCompany, 'saleDepartment'>,
  lookups: Pick<SaleLookups, 'departments'>,
): Found {
  const { header } = document;
  if (!header.companyWorkerId) return { field: 'companyWorkerId', text: '请选择业务员' };
  if (company.saleDepartment && !header.departId) return { field: 'departId', text: '请选择营销部门' };
  return departmentProblem(document, company, lookups);
}

export function warehouseProblem({ header }: Headed, { warehouses }: Pick<SaleLookups, 'warehouses'>): Found {
  if (isAwaited(warehouses)) return notLoaded;
  const known = warehouses.some(({ id }) => id === header.warehouseId);
  return known ? undefined : { field: 'warehouseId', text: '仓库不正确或者没有选择仓库' };
}
