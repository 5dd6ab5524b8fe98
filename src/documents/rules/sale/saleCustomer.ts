import { notLoaded } from '@/core/problem';
import type { CustomerRecord } from '../../recordPickers/records';
import { type CustomerAccount, isPrepaid } from '../amounts/money';
import type { GoodsLine } from '../lines/goodsLine';
import type { SaleCompany, SaleDocument } from './saleDocument';
import { heldFunds, isBooked } from './saleFunds';
import { isUntouched } from './saleSums';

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

/** A customer without an account, or without a balance on it, has nothing to pay with. */
export function accountOf({ customerAccount }: CustomerTerms): CustomerAccount {
  const { money = 0, leftMoney = 0, leftCost = 0, ...terms } = customerAccount ?? {};
  return { ...terms, money, leftMoney, leftCost };
}

type Terms = 'balances' | 'promotions';

/**
 * Sums and limits follow from the customer's prices, promotions and balances: nothing is saved while they are on their way.
 * What the service refuses to tell holds back only a document that uses it. `counted`: what the money of this kind of
 * document follows from, as its user sees it.
 */
export function checkTerms(
  document: SaleDocument,
  counted: readonly Terms[] = ['balances', 'promotions'],
): string | undefined {
  const { customerId, account, promotions, repricing, refused, sales, promotionGifts } = document;
  // Back with its own customer, a document takes up its fund and fees once his terms are there.
  const { fund, fees } = heldFunds({ header: document.paidBefore ?? document.header });
  const paysFromBalances =
    counted.includes('balances') && !isBooked(document) && (isPrepaid(document) || fund > 0 || fees > 0);
  const promoted =
    promotionGifts.length > 0 || sales.some(({ promotionId, orientId }) => promotionId || orientId);
  const missing =
    repricing ||
    (!account && (!refused?.account || paysFromBalances)) ||
    (counted.includes('promotions') &&
      !promotions &&
      (!refused?.promotions || (promoted && !isUntouched(document))));
  return customerId !== 0 && missing ? notLoaded : undefined;
}

const unpaid = { fund: 0, fees: 0 };

/**
 * The document for the chosen customer. What the last one had must not pay for another, nor give him anything: fund,
 * fees and promotions start anew with his own terms. Back with its own customer, a stored document is paid as it was.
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
  const { customerId, settlement, accounts, paidBefore, stored } = document;
  if (id === customerId) return { ...document, header };
  const own = stored?.header.merchantId === id ? heldFunds(stored) : undefined;
  // His terms decide how he pays: until then it waits as if he had prepaid.
  const before = paidBefore ?? (own && { accounts, subCost: header.subCost });
  return {
    ...document,
    header: { ...header, ...unpaid, fullCutAmount: 0, orientMoney: 0 },
    paidBefore: before && { ...before, ...(own ?? unpaid), proposed: unpaid },
    customerId: id,
    chosenWith: {
      settlement,
      companyWorkerId: header.companyWorkerId,
      warehouseId: header.warehouseId,
    },
    account: undefined,
    promotions: undefined,
    refused: undefined,
    promotionGifts: [],
    waitingFunds: undefined,
    waitingGifts: undefined,
  };
}

/** Why the customer can't change: promotions are his own, and the goods of one would stay without it. */
export function customerHeld(sales: readonly GoodsLine[]): string | undefined {
  return sales.some(({ promotionId, orientId }) => promotionId || orientId)
    ? '当前销售产品中拥有活动产品，请删除活动产品，再修改客户'
    : undefined;
}

/** The same of a document that may be stored. Another customer has other prices, which not every user may see. */
export function storedCustomerHeld(
  document: SaleDocument,
  { stockViewPrice }: Pick<SaleCompany, 'stockViewPrice'>,
): string | undefined {
  if (!stockViewPrice) return '出入库单据不能看价格，不能修改客户';
  return customerHeld(document.sales) ?? (isBooked(document) ? '单据已收帐，不能修改客户' : undefined);
}

/** Changes nothing but the name, for documents that take neither balances nor promotions from their customer. */
export function withCustomerOnly(
  document: SaleDocument,
  { id, name }: { id: number; name?: string },
): SaleDocument {
  return {
    ...document,
    customerId: id,
    header: { ...document.header, merchantId: id, merchantName: name },
  };
}
