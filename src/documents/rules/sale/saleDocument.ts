import { withNumbers } from '@/core/keys';
import type { NumberLike } from '@/core/numbers';
import {
  type AccountRow,
  accountRow,
  type CustomerAccount,
  type DocumentAmounts,
  settlementMode,
} from '../amounts/money';
import type { FundFees } from '../amounts/moneyFigures';
import type { LineContext } from '../checks/checkLines';
import type { SaleLine } from '../lines/goodsLine';
import type { Handled } from '../named';
import type { CustomerPromotion } from '../promotions/promotionTypes';

/** The company's switches that decide what an order must hold. */
export interface SaleCompany extends LineContext {
  /** Documents carry a sales department. */
  saleDepartment: boolean;
  /** Prices may be seen on documents that move goods. */
  stockViewPrice: boolean;
}

/** The header of a sales document as its entry screens hold it; a stored document brings its other fields along. */
export interface SaleHeader extends DocumentAmounts, Handled {
  id?: number | null;
  merchantId?: number;
  merchantName?: string;
  /** The receiver. */
  merchantWorker?: string | null;
  merchantPhone?: string | null;
  merchantAddress?: string | null;
  companyWorkerId?: number;
  companyWorker?: string;
  departId?: number;
  departName?: string | null;
  warehouseId?: number;
  warehouseName?: string | null;
  /** Invoice title. */
  reservedStr1?: string | null;
  /** Tax number of the invoice. */
  reservedStr2?: string | null;
  /** The day of a document that moves goods, where it is not the one on which it was written. */
  reservedStr6?: string | null;
  note?: string | null;
  totalNumber?: NumberLike;
  saleNumber?: NumberLike;
  saleAmount?: NumberLike;
  addReturnProNumber?: NumberLike;
  backPrice?: NumberLike;
  addProNumber?: NumberLike;
  createByName?: string;
  createdTime?: string;
  /** Above 1 once the money of the document is booked. */
  financialStatus?: number;
}

const codes = [
  'merchantId',
  'companyWorkerId',
  'departId',
  'exPersonId',
  'warehouseId',
  'settlement',
  'saleStyle',
  'invoice',
];

/** The header of a stored document, its choices as the lists know them. */
export const storedHeader = <Header extends SaleHeader>(header: Header): Header => withNumbers(header, codes);

export const saleStyles = { direct: 1, order: 2, byCar: 3 } as const;

export interface SaleLines {
  sales: SaleLine[];
  returns: SaleLine[];
  /** Gifts added by hand. */
  gifts: SaleLine[];
  promotionGifts: SaleLine[];
}

export type LineList = keyof SaleLines;

/** A stored document as it was when it was opened. */
export interface StoredState {
  /** What a booked document must go on owing. */
  header: SaleHeader;
  promotionGifts: SaleLine[];
  /** What its lines were worth, unless it cost something else; see `isUntouched`. */
  worth?: string;
}

/** How a document was paid before it became prepaid. */
export interface PaidBefore extends Pick<SaleHeader, 'subCost' | 'fund' | 'fees'> {
  accounts: AccountRow[];
  /** What was proposed last since then: another fund or other fees were typed. */
  proposed?: FundFees;
}

/** A sales document under work. */
export interface SaleDocument extends SaleLines {
  header: SaleHeader;
  /** 0 while no customer is chosen. */
  customerId: number;
  /** Of a customer who was chosen here: how the document was sold until then. */
  chosenWith?: { settlement: number; companyWorkerId?: number; warehouseId?: number };
  /** Not there until the service has told the customer's terms. */
  account?: CustomerAccount;
  /** Not there until the service has told them: until then nothing that they gave is taken back. */
  promotions?: CustomerPromotion[];
  /** Which of the two the service refused to tell. */
  refused?: { account?: boolean; promotions?: boolean };
  /** The sold goods wait for the prices of a customer who was just chosen. */
  repricing?: readonly number[];
  /** Of documents that the service holds already. */
  stored?: StoredState;
  /** This and the settlement are 0 where a stored document has none. */
  saleStyle: number;
  settlement: number;
  accounts: AccountRow[];
  /** Of documents that became prepaid here, or are back with their own customer: it comes back with another settlement. */
  paidBefore?: PaidBefore;
  /** Fund and fees to pay with, while nothing is due. A count may be empty only until it is typed anew. */
  waitingFunds?: FundFees;
  /** Gifts of promotions that are not reached for the moment: what was typed on them comes back with them. */
  waitingGifts?: SaleLine[];
  /** The salesman's department holds: none can be chosen. */
  departmentLocked: boolean;
  invoice: boolean;
}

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
