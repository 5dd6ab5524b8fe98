import {
  chooseSalesman,
  followWarehouse,
  type HeaderChoice,
  type SaleDocument,
  type SaleLookups,
} from '../rules';
import type { SaleWork } from './useSaleWork';

interface Rules {
  withDepartment: boolean;
  /** Whether the warehouse goes with the sale style and the salesman. */
  movesWarehouse: boolean;
}

/** Writes a choice of the header sheet into the document, with what follows from it. */
export function takeHeaderChoice(
  work: SaleWork,
  lookups: SaleLookups,
  { withDepartment, movesWarehouse }: Rules,
  field: HeaderChoice,
  value: number,
): void {
  const change = (next: (old: SaleDocument) => SaleDocument) =>
    work.note((old) => (movesWarehouse ? followWarehouse(next(old), old, lookups.warehouses) : next(old)));
  switch (field) {
    case 'companyWorkerId':
      change((old) => chooseSalesman(old, value, lookups, withDepartment));
      break;
    case 'saleStyle':
      change((old) => ({ ...old, saleStyle: value }));
      break;
    case 'settlement':
      work.settle(value);
      break;
    case 'exPersonId':
      work.note((old) => ({ ...old, exPersonId: value }));
      break;
    case 'departId':
    case 'warehouseId':
      work.noteHeader({ [field]: value });
      break;
  }
}
