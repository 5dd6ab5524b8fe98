import {
  canPropose,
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

/** Quantities alone, for users who may not see prices. */
function countGoods(document: SaleDocument): SaleDocument {
  const { sales, gifts, promotionGifts } = saleSums(document);
  const addProNumber = gifts.quantity + promotionGifts.quantity;
  return withHeader(document, rounded({ totalNumber: sales.quantity, addProNumber }, 2));
}

export const quantityTotals: SaleTotals = { propose, total: countGoods };

/** Promotions take money off, but give nothing here: the gifts are those of the order. */
export const outboundTotals: SaleTotals = {
  propose,
  total: (document, demanded) => {
    const { amounts } = promotedAmounts(document, 'first', 2);
    const summed = withHeader(countGoods(document), amounts);
    return paidWith(summed, demanded && canPropose(document) ? propose : heldFunds, 2);
  },
};
