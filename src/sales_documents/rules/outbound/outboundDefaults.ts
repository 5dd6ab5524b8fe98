import {
  type CustomerTerms,
  type SaleDocument,
  saleStyles,
  salesmanDefault,
  type Warehouse,
  type Worker,
  warehouseDefault,
} from '@/documents/rules';

interface SignedInWorker {
  workerId?: number;
  realname?: string;
  departId?: number;
}

/** Whoever keeps a warehouse sells from his car. A continued draft has its warehouse already. */
export function fromOwnWarehouse(
  document: SaleDocument,
  warehouses: readonly Warehouse[],
  workerId: number | undefined,
): SaleDocument {
  const warehouse = warehouseDefault(warehouses, workerId);
  const keepsIt = workerId !== undefined && warehouse?.chargerId === workerId;
  const { header, saleStyle } = document;
  return {
    ...document,
    // A style that was chosen while the warehouses were on their way stands.
    saleStyle: keepsIt && saleStyle === saleStyles.direct ? saleStyles.byCar : saleStyle,
    header: { ...header, warehouseId: header.warehouseId ?? warehouse?.id },
  };
}

/**
 * The document for a customer who was just chosen: his own salesman sells, else the one already set, else the user. While
 * the workers are on their way nobody knows that salesman's department.
 */
export function withCustomersSalesman(
  document: SaleDocument,
  { customer = {} }: CustomerTerms,
  workers: readonly Worker[],
  user: SignedInWorker,
): SaleDocument {
  const { header } = document;
  const other = header.companyWorkerId
    ? { workerId: header.companyWorkerId, realname: header.companyWorker }
    : user;
  const departId = header.departId ?? user.departId;
  const { departmentLocked, ...salesman } = salesmanDefault(customer, workers, { ...other, departId }, false);
  return {
    ...document,
    departmentLocked,
    header: {
      ...header,
      ...salesman,
      departId: salesman.departId ?? (workers.length > 0 ? departId : undefined),
    },
  };
}
