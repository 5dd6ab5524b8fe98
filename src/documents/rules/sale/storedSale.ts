import { numberOf, toFixed } from '@/core/numbers';
import { accountRow } from '../amounts/accountRow';
import { type AccountRow, settlementMode } from '../amounts/moneyTypes';
import { saleAmount, sumLines } from '../amounts/sumLines';
import type { GoodsLine, SaleLine } from '../lines/goodsLine';
import { worthOf } from './isUntouched';
import { listOf } from './lineChanges';
import {
  type LineList,
  type SaleDocument,
  type SaleHeader,
  type SaleLines,
  saleStyles,
  storedHeader,
} from './saleDocument';
import { fromWireLine } from './wireLine';

/** A stored sales document as the service returns it. */
export interface StoredSale extends SaleHeader {
  id: number;
  status?: number;
  merchantId: number;
  merchantName: string;
  saleStyle?: number;
  settlement?: number;
  invoice?: number;
  saleBusinessItemVoList?: GoodsLine[];
  businessAccountList?: Omit<AccountRow, 'key'>[] | null;
}

/** The service counts gifts into the total quantity; on screen they stand apart. `listFor` puts each line into its list. */
export function fromStoredSale(
  stored: StoredSale,
  listFor: (line: SaleLine) => LineList = listOf,
): SaleDocument {
  const { saleBusinessItemVoList = [], businessAccountList, ...header } = storedHeader(stored);
  const lines: SaleLines = { sales: [], returns: [], gifts: [], promotionGifts: [] };
  for (const line of saleBusinessItemVoList.map(fromWireLine)) lines[listFor(line)].push(line);
  const addProNumber = sumLines([...lines.gifts, ...lines.promotionGifts], saleAmount).quantity;
  const totalNumber = toFixed(numberOf(header.totalNumber) - addProNumber, 6);
  const loaded = { ...header, totalNumber, addProNumber };
  const settlement = header.settlement ?? settlementMode.onDelivery;
  // Cash on a prepaid document would count without being shown.
  const cash = settlement === settlementMode.prepaid ? [] : (businessAccountList ?? []);
  return {
    ...lines,
    stored: { header: loaded, promotionGifts: lines.promotionGifts, worth: worthOf(lines) },
    header: loaded,
    customerId: header.merchantId,
    saleStyle: header.saleStyle ?? saleStyles.direct,
    settlement,
    departmentLocked: Boolean(header.departId),
    invoice: header.invoice === 1,
    accounts: (cash.length > 0 ? cash : [{ money: 0 }]).map((row) => accountRow(row)),
  };
}
