import type { LineContext } from '../checks/checkLines';

/** The company's switches that decide what an order must hold. */
export interface SaleCompany extends LineContext {
  /** Documents carry a sales department. */
  saleDepartment: boolean;
  /** Prices may be seen on documents that move goods. */
  stockViewPrice: boolean;
}
