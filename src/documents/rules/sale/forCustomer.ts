import type { CustomerRecord } from '../../recordPickers/records';
import type { SaleDocument } from './saleDocument';

/**
 * The document for the chosen customer. What the last one had must not pay for another, nor give him anything: fund,
 * fees and promotions start anew with his own terms.
 */
export function forCustomer(
  document: SaleDocument,
  { id, name, contactor, phone, address }: CustomerRecord,
): SaleDocument {
  const header = {
    ...document.header,
    merchantId: id,
    merchantName: name,
    merchantWorker: contactor,
    merchantPhone: phone,
    merchantAddress: address,
  };
  if (id === document.customerId) return { ...document, header };
  return {
    ...document,
    header: { ...header, fund: 0, fees: 0, fullCutAmount: 0, orientMoney: 0 },
    customerId: id,
    account: undefined,
    promotions: undefined,
    promotionGifts: [],
  };
}
