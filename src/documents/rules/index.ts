/** The plain rules of business documents, without anything that draws or asks the service. */
export type { PlatformGoods } from '../goodsLists/cartGoods';
export { accountRow } from './amounts/accountRow';
export { type CustomerBalance, customerBalance } from './amounts/customerBalance';
export { type FundFeeSnapshot, withHeldMoney } from './amounts/fundFeeSnapshot';
export { moneyFigures } from './amounts/moneyFigures';
export {
  type AccountRow,
  type BusinessAccountEntry,
  type CustomerAccount,
  type DocumentAmounts,
  settlementMode,
} from './amounts/moneyTypes';
export { type FundFees, proposeFundFees } from './amounts/proposeFundFees';
export { type LineSums, priceChange, saleAmount, stockAmount, sumLines } from './amounts/sumLines';
export { typedAmount } from './amounts/typedAmount';
export {
  badDate,
  checkLines,
  type LineCheck,
  type LineContext,
  laterThan,
  noBatch,
  noDate,
  noPrice,
  noQuantity,
} from './checks/checkLines';
export {
  checkAccounts,
  checkBalance,
  checkBooked,
  checkLimits,
  type MoneyWords,
  moneyLabels,
  movesTooMuch,
} from './checks/checkMoney';
export { lastDuplicate } from './checks/lastDuplicate';
export { type CheckStep, missing, spokenFailure } from './checks/spokenFailure';
export type { GoodsLine, SaleLine, StockLine } from './lines/goodsLine';
export { getOrientedNote, getPromotionNote } from './lines/lineLabels';
export { boxesOf, toDisplayLines } from './lines/toDisplayLines';
export {
  type CustomerPromotion,
  type PromotionGift,
  type PromotionRange,
  promotionKind,
} from './promotions/promotionTypes';
export { customerHeld } from './sale/customerHeld';
export { type DraftTerms, draftTerms, fromDraftTerms } from './sale/draftTerms';
export { emptySale } from './sale/emptySale';
export { chooseSalesman, followWarehouse, type HeaderChoice } from './sale/headerChoices';
export {
  linesFor,
  listOf,
  type PickedList,
  removeLine,
  replaceLine,
  withoutGifts,
} from './sale/lineChanges';
export {
  type NewSalesOrder,
  newOrderBody,
  newOrderChecks,
  newOrderProblem,
  newOrderTotals,
} from './sale/newOrder';
export { fromNewOrderDraft, type NewOrderDraft, newOrderDraft, worthKeeping } from './sale/newOrderDraft';
export { orderLineChecks } from './sale/orderLineChecks';
export { type CustomerGoodsPrice, goodsToReprice, repriceLines } from './sale/repriceLines';
export {
  type CashAccount,
  named,
  type SaleBody,
  type SaleLookups,
  saleBody,
  sentAccounts,
} from './sale/saleBody';
export type { SaleCompany } from './sale/saleCompany';
export {
  type CustomerTerms,
  salesmanDefault,
  type Warehouse,
  type Worker,
  warehouseDefault,
} from './sale/saleDefaults';
export {
  type LineList,
  type SaleDocument,
  type SaleHeader,
  type SaleLines,
  saleStyles,
} from './sale/saleDocument';
export {
  changeSettlement,
  heldFunds,
  isPrepaid,
  paidWith,
  proposedFunds,
  type SaleTotals,
  withoutEmptyBalances,
} from './sale/saleFunds';
export { promotionResults, rounded, saleSums, withHeader } from './sale/saleSums';
export { fromStoredSale, type LoadedSale, type StoredSale } from './sale/storedSale';
export { fromWireLine, toWireLines, unsentFields, type WireLine } from './sale/wireLine';
export { type CartGoods, type InCart, isSameGoods } from './selection/cart';
export {
  changePurchaseSettlement,
  emptyPurchase,
  type OrientedPayment,
  type PurchaseDocument,
  type PurchaseHeader,
  purchaseTotals,
} from './stock/purchaseOrder';
