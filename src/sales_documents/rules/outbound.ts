import {
  heldFunds,
  isPrepaid,
  paidWith,
  promotionResults,
  proposedFunds,
  rounded,
  type SaleDocument,
  type SaleTotals,
  saleSums,
  withHeader,
} from '@/documents/rules';

const propose = (document: SaleDocument) =>
  proposedFunds({ ...document, account: { leftMoney: 0, ...document.account } }, 2);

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
    if (document.sales.length === 0) return document;
    const { off } = promotionResults(document, 'first');
    const sums = { ...off, totalAmount: saleSums(document).sales.amount };
    const summed = withHeader(countGoods(document), rounded(sums, 2));
    return paidWith(summed, isPrepaid(document) && demanded ? propose : heldFunds, 2);
  },
};
