/** The plain rules of business documents, without anything that draws or asks the service. */
export type { PlatformGoods, PriceEntry } from '../goodsLists/cartGoods';
export { accountRow, withoutCash } from './amounts/accountRow';
export { type CustomerBalance, customerBalance } from './amounts/customerBalance';
export { moneyFigures } from './amounts/moneyFigures';
export {
  type AccountRow,
  type BusinessAccountEntry,
  type CashAccount,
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
  fewerThan,
  type LineCheck,
  type LineContext,
  type LineTest,
  laterThan,
  noBatch,
  noDate,
  noPrice,
  noQuantity,
  type WrongLines,
  wrongLines,
} from './checks/checkLines';
export {
  asShown,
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
export { type UnboughtGoods, unboughtGround } from './checks/unboughtGoods';
export {
  endsPass,
  findLines,
  freeCount,
  type SentCount,
  type StockTakingTask,
  taskStates,
} from './counting/countTask';
export {
  countedLines,
  entriesOf,
  type FreeLine,
  freeCountText,
  isGeneral,
  namesOf,
  recounted,
  storedLine,
  withOtherGoods,
} from './counting/freeLines';
export {
  countsOf,
  type GoodsUnderCount,
  isMarked,
  mergeSaved,
  nextGoods,
  sentLine,
  stockText,
  type TaskLine,
  taskCountText,
  toggleLine,
} from './counting/goodsLines';
export {
  type CountedEntry,
  type CountKind,
  type CountRecord,
  checkCountDates,
  countKinds,
  countRecord,
  countRules,
  isCounted,
  keyFlag,
  largestUnitOf,
  noCounts,
  preparedCount,
} from './entries/counting';
export {
  canRemove,
  type DatedEntry,
  dateEntries,
  type EntryChange,
  type EntryRules,
} from './entries/dateEntries';
export {
  checkPicking,
  orderedText,
  type PickedEntry,
  type Picking,
  type PickingKind,
  type PickingRecord,
  pickedAgainstOrder,
  pickedText,
  pickedTotal,
  pickingKinds,
  pickingRules,
  preparedPicking,
} from './entries/picking';
export { type AdjustedLine, fromPickedLine, toPickedLine } from './lines/adjustedLine';
export type { GoodsLine, SaleLine, StockLine } from './lines/goodsLine';
export { grossMargin } from './lines/grossMargin';
export { getOrientedNote, getPromotionNote } from './lines/lineLabels';
export { boxesOf, toDisplayLines } from './lines/toDisplayLines';
export {
  type CustomerPromotion,
  type PromotionGift,
  type PromotionRange,
  promotionKind,
} from './promotions/promotionTypes';
export { customerHeld, storedCustomerHeld } from './sale/customerHeld';
export { accountOf, checkTerms } from './sale/customerTerms';
export { type DraftTerms, draftTerms, fromDraftTerms } from './sale/draftTerms';
export { emptySale } from './sale/emptySale';
export { forCustomer } from './sale/forCustomer';
export { type FundFeeSnapshot, withHeldMoney } from './sale/fundFeeSnapshot';
export { chooseSalesman, followWarehouse, type HeaderChoice } from './sale/headerChoices';
export { isUntouched } from './sale/isUntouched';
export {
  lineFor,
  listOf,
  type PickedList,
  removeLine,
  replaceLine,
  withoutGifts,
} from './sale/lineChanges';
export {
  type NewSalesOrder,
  newOrderBody,
  newOrderProblem,
  newOrderTotals,
  wrongInNewOrder,
} from './sale/newOrder';
export { fromNewOrderDraft, type NewOrderDraft, newOrderDraft, worthKeeping } from './sale/newOrderDraft';
export { fromOneListSale, withCustomer } from './sale/oneListSale';
export { orderLineChecks } from './sale/orderLineChecks';
export { type CustomerGoodsPrice, goodsToReprice, repriceLines } from './sale/repriceLines';
export {
  departmentOf,
  named,
  type SaleBody,
  type SaleLookups,
  saleBody,
  sentAccounts,
  sentAmount,
  shipperOf,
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
  type StoredState,
  saleStyles,
} from './sale/saleDocument';
export {
  canPropose,
  changeSettlement,
  heldFunds,
  isBooked,
  isPrepaid,
  paidWith,
  payPrepaid,
  proposedFunds,
  type SaleTotals,
  withoutEmptyBalances,
} from './sale/saleFunds';
export { promotedAmounts, rounded, saleSums, withHeader } from './sale/saleSums';
export { fromStoredSale, type StoredSale } from './sale/storedSale';
export { fromWireLine, toWireLines, unsentFields, type WireLine } from './sale/wireLine';
export { type CartGoods, type InCart, isSameGoods } from './selection/cart';
export {
  emptyPurchase,
  type OrientedPayment,
  type PurchaseDocument,
  type PurchaseHeader,
} from './stock/purchaseDocument';
export { purchaseTotals, settledBy } from './stock/purchaseTotals';
export { shownLine } from './stock/shownLine';
export { stockLineChecks } from './stock/stockLineChecks';
