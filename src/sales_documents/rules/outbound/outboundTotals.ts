import { equal, toFixed } from '@/core/numbers';
import {
  canPropose,
  type FundFees,
  heldFunds,
  isUntouched,
  paidWith,
  promotedAmounts,
  proposedFunds,
  rounded,
  type SaleDocument,
  type SaleTotals,
  saleSums,
  withHeader,
} from '@/documents/rules';

/** Out-bound documents count in cents. What an order holds in parts of one stays, and is paid so, until a line changes. */
const digitsOf = (document: SaleDocument) => (isUntouched(document) ? 6 : 2);

const propose = (document: SaleDocument) => proposedFunds(document, digitsOf(document));

function held(document: SaleDocument): FundFees {
  const { fund, fees } = heldFunds(document);
  // Cut, not rounded: fees may not grow beyond their share.
  if (!document.stored || !isUntouched(document)) return { fund, fees: toFixed(fees, 2, true) };
  const before = heldFunds(document.stored);
  return {
    fund: equal(fund, before.fund) ? before.fund : fund,
    fees: equal(fees, before.fees) ? before.fees : fees,
  };
}

function countGoods(document: SaleDocument): SaleDocument {
  const { sales, gifts } = saleSums(document);
  return withHeader(document, rounded({ totalNumber: sales.quantity, addProNumber: gifts.quantity }, 2));
}

/** For users who may not see prices: quantities alone, the money stays as it was stored. */
export const quantityTotals: SaleTotals = { propose: heldFunds, total: countGoods };

/** Promotions take money off, but give nothing here: the gifts are those of the order. */
export const outboundTotals: SaleTotals = {
  propose,
  total: (document, demanded) => {
    const { amounts } = promotedAmounts(document, 'first', 2);
    const summed = withHeader(countGoods(document), amounts);
    return paidWith(summed, demanded && canPropose(document) ? propose : held, digitsOf(document));
  },
};
