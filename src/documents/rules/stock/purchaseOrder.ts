import { type NumberLike, numberOf } from '@/core/numbers';
import { accountRow, withoutCash } from '../amounts/accountRow';
import {
  type AccountRow,
  type CustomerAccount,
  type DocumentAmounts,
  settlementMode,
} from '../amounts/moneyTypes';
import { stockAmount, sumLines } from '../amounts/sumLines';
import type { StockLine } from '../lines/goodsLine';
import { rounded } from '../sale/saleSums';

export interface PurchaseHeader extends DocumentAmounts {
  merchantId?: number;
  merchantName?: string;
  /** The buyer. */
  companyWorkerId?: number;
  companyWorker?: string;
  warehouseId?: number;
  otherFees?: NumberLike;
  note?: string | null;
  /** The voucher's picture. */
  reservedStr8?: string | null;
  totalNumber?: number;
  saleNumber?: number;
  saleAmount?: number;
  returnNumber?: number;
  returnAmount?: number;
  giftNumber?: number;
}

/** Money or goods that the supplier was paid for in advance. */
export interface OrientedPayment {
  companyOrientPayment?: { id: number; type: number; remainMoney: number };
}

export interface PurchaseDocument {
  header: PurchaseHeader;
  settlement: number;
  /** The worker who receives the goods. */
  exPersonId?: number;
  account: CustomerAccount;
  prepayments: OrientedPayment[];
  accounts: AccountRow[];
  purchases: StockLine[];
  returns: StockLine[];
  gifts: StockLine[];
}

export const emptyPurchase = (): PurchaseDocument => ({
  header: { fund: '0', fees: '0', subCost: '0', otherFees: '0' },
  settlement: settlementMode.onDelivery,
  account: {},
  prepayments: [],
  accounts: [accountRow()],
  purchases: [],
  returns: [],
  gifts: [],
});

function prepaid({ purchases, prepayments }: PurchaseDocument): number {
  return prepayments.reduce((sum, { companyOrientPayment }) => {
    if (!companyOrientPayment) return sum;
    const { id, type, remainMoney } = companyOrientPayment;
    const { amount } = sumLines(
      purchases.filter(({ orientId }) => orientId === id),
      stockAmount,
    );
    return sum + (type === 1 ? Math.min(numberOf(remainMoney), amount) : amount);
  }, 0);
}

export function purchaseTotals(order: PurchaseDocument): PurchaseDocument {
  const bought = sumLines(order.purchases, stockAmount);
  const returned = sumLines(order.returns, stockAmount);
  const given = sumLines(order.gifts, stockAmount);
  const sums = {
    saleNumber: bought.quantity,
    saleAmount: bought.amount,
    returnNumber: returned.quantity,
    returnAmount: returned.amount,
    giftNumber: given.quantity,
    totalNumber: bought.quantity + returned.quantity + given.quantity,
    totalAmount: bought.amount - returned.amount,
    orientMoney: prepaid(order),
  };
  return { ...order, header: { ...order.header, ...rounded(sums, 6) } };
}

/** Orders that are paid first take no returns and no cash. */
export function changePurchaseSettlement(order: PurchaseDocument, settlement: number): PurchaseDocument {
  if (settlement === settlementMode.prepaid) {
    return { ...order, settlement, returns: [], accounts: withoutCash(order.accounts) };
  }
  return { ...order, settlement, header: { ...order.header, fund: 0, fees: 0 } };
}
