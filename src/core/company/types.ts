import type { NumberLike } from '../numbers';

/** What a company switches on or off; only the switches that screens read. */
export type CompanySwitch =
  | 'batchEnable'
  | 'productCode'
  | 'productionTime'
  | 'saleViewStock'
  | 'stockViewPrice'
  /** Documents carry a sales department. */
  | 'saleDepartment'
  /** The salesman of a new order is always the signed-in user. */
  | 'defaultSalesman';

export interface BusinessConfig extends Partial<Record<CompanySwitch, number>> {
  id?: number;
  companyId?: number;
  /** At most so many percent of the sales may go to a customer as expenses. */
  customerCostRatio?: NumberLike;
  /** A visit begins with a photo of the door. */
  shootStorefront?: NumberLike;
  /** Out-bound tickets tell how goods may be returned. */
  payableMoney?: number;
}

export interface PrintConfig {
  title?: string;
  [field: string]: unknown;
}

export interface SalesDepartment {
  id: number;
  name: string;
  /** Printed as the company's name on the tickets of this department. */
  note?: string;
  companyId?: number;
  userId?: number;
}

export interface StockPriceType {
  roleId: number;
  roleName: string;
  /** -1 is a type of its own that screens test for. */
  priceTypeId: number;
  priceTypeName: string;
}
