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
  const moved = (document: SaleDocument) =>
    movesWarehouse ? followWarehouse(document, lookups.warehouses) : document;
  switch (field) {
    case 'companyWorkerId':
      work.note((old) => moved(chooseSalesman(old, value, lookups, withDepartment)));
      break;
    case 'saleStyle':
      work.note((old) => moved({ ...old, saleStyle: value }));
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
