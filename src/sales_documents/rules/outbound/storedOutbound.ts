import { equal, floatEq4, type NumberLike, numberOf, toFixed } from '@/core/numbers';
import {
  type BusinessAccountEntry,
  fromStoredSale,
  type GoodsLine,
  isBooked,
  moneyFigures,
  type SaleDocument,
  type StoredSale,
  saleSums,
} from '@/documents/rules';

/** A stored out-bound document as the service returns it. */
export interface StoredOutbound extends Omit<StoredSale, 'saleBusinessItemVoList' | 'businessAccountList'> {
  code?: string;
  warehouseName?: string;
  paidMoney?: NumberLike;
  businessAccountList?: BusinessAccountEntry[];
  auditor?: string;
  auditTime?: string;
  companyName?: string;
  companyPhone?: string;
  items?: GoodsLine[];
}

/** Orders count in parts of a cent, out-bound documents in cents: what paid all of the one must pay all of the other. */
function inCents<Header extends Omit<StoredOutbound, 'items'>>(header: Header): Header {
  const { fund, subCost } = header;
  const amounts = {
    totalAmount: toFixed(header.totalAmount),
    fullCutAmount: toFixed(header.fullCutAmount),
    orientMoney: toFixed(header.orientMoney),
  };
  const fees = toFixed(header.fees, 2, true);
  const paid = numberOf(fund) + numberOf(header.fees);
  const whole = equal(paid, moneyFigures(header).receivable, floatEq4);
  const rest = moneyFigures({ ...amounts, subCost, fees }).orderDebt;
  return { ...header, ...amounts, fees, fund: toFixed(whole ? rest : fund) };
}

/** The document under work. Its gifts are one list, whoever gave them. */
export function fromStoredOutbound({ items, ...header }: StoredOutbound): SaleDocument {
  const document = fromStoredSale({ ...inCents(header), saleBusinessItemVoList: items }, ({ gift }) =>
    gift === 1 ? 'gifts' : 'sales',
  );
  const { stored, sales } = document;
  if (!stored || sales.length === 0 || isBooked(document)) return document;
  // Whoever may not see prices changes quantities without their amount: it is worked out anew for the next one who may.
  const same = equal(saleSums(document).sales.amount, header.totalAmount);
  return same ? document : { ...document, stored: { ...stored, worth: 'outdated' } };
}
