import type { CustomerAccount } from '../amounts/moneyTypes';
import { saleStyles } from './saleDocument';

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

/** What a document needs to know of its customer. */
export interface CustomerTerms {
  customer?: {
    settlement?: number;
    /** His salesman. */
    workerId?: number;
    worker?: string;
    departId?: number;
  };
  customerAccount?: CustomerAccount | null;
}

interface Salesman {
  companyWorkerId?: number;
  companyWorker?: string;
  departId?: number;
}

interface SignedInWorker {
  workerId?: number;
  realname?: string;
  departId?: number;
}

/** The customer's own salesman, unless the company has every user sell for himself. */
export function salesmanDefault(
  customer: { workerId?: number; worker?: string },
  workers: readonly Worker[],
  user: SignedInWorker,
  alwaysUser: boolean,
): Salesman & { departmentLocked: boolean } {
  const departId = workers.find(({ id }) => id === customer.workerId)?.salePartmentId;
  const salesman =
    customer.workerId && !alwaysUser
      ? { companyWorkerId: customer.workerId, companyWorker: customer.worker, departId }
      : { companyWorkerId: user.workerId, companyWorker: user.realname, departId: user.departId };
  return { ...salesman, departmentLocked: Boolean(departId) };
}
