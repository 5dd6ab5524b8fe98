import { accountRow } from '../amounts/accountRow';
import { settlementMode } from '../amounts/moneyTypes';
import { type SaleDocument, saleStyles } from './saleDocument';

export function emptySale(): SaleDocument {
  return {
    header: { subCost: 0 },
    customerId: 0,
    saleStyle: saleStyles.direct,
    settlement: settlementMode.onDelivery,
    departmentLocked: true,
    invoice: false,
    accounts: [accountRow()],
    sales: [],
    returns: [],
    gifts: [],
    promotionGifts: [],
  };
}
