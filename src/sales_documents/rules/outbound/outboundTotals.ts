import { toFixed } from '@/core/numbers';
import {
  canPropose,
  type FundFees,
  heldFunds,
  paidWith,
  promotedAmounts,
  proposedFunds,
  rounded,
  type SaleDocument,
  type SaleTotals,
  saleSums,
  withHeader,
} from '@/documents/rules';

const propose = (document: SaleDocument) => proposedFunds(document, 2);

/** Fees are cut to cents, never rounded up beyond their share. */
function held(document: SaleDocument): FundFees {
  const { fund, fees } = heldFunds(document);
  return { fund, fees: toFixed(fees, 2, true) };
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
    return paidWith(summed, demanded && canPropose(document) ? propose : held, 2);
  },
};
