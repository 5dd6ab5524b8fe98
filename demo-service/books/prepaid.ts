import type { SampleCompany } from '../sample';
import { balance } from './balances';
import { isPosted } from './kinds';

/** What a customer paid in advance under a promotion, and what is left of it, in money or in pieces. */
export interface Prepaid {
  /** Lines that draw on it name it as `orientId`. */
  id: number;
  code: string;
  customerId: number;
  promotionId: number;
  by: 'money' | 'goods';
  left: number;
}

export function prepaidOf(company: SampleCompany): Prepaid[] {
  return company.documents
    .filter((document) => document.kind === 'preReceipt' && isPosted(document))
    .map(({ id, code, customerId, promotionId, type }) => ({
      id,
      code,
      customerId: Number(customerId),
      promotionId: Number(promotionId),
      by: type === 2 ? 'goods' : 'money',
      left: balance(company, 'customerPrepaid', id),
    }));
}

/** What is left of the money or the goods that suppliers were paid for in advance, and the goods that may draw on it. */
export function prepaidToSuppliers(company: SampleCompany) {
  return company.documents
    .filter((document) => document.kind === 'prePayment' && isPosted(document))
    .map(({ id, type, companyOrientPaymentGoodsList }) => ({
      id,
      type: Number(type),
      goodsIds: (companyOrientPaymentGoodsList as { goodsId: number }[]).map(({ goodsId }) => goodsId),
      left: balance(company, 'supplierPrepaid', id),
    }))
    .filter(({ left }) => left > 0);
}
