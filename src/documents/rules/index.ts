/** The plain rules of business documents, without anything that draws or asks the service. */
export type { PlatformGoods, PriceEntry } from '../goodsLists/cartGoods';
export { accountRow } from './amounts/accountRow';
export { customerBalance } from './amounts/customerBalance';
export { moneyFigures } from './amounts/moneyFigures';
export {
  type AccountRow,
  type BusinessAccountEntry,
  type CashAccount,
  type CustomerAccount,
  type DocumentAmounts,
  isPrepaid,
  settlementMode,
} from './amounts/moneyTypes';
export type { FundFees } from './amounts/proposeFundFees';
export { priceChange, saleAmount, stockAmount, sumLines } from './amounts/sumLines';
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
export { repeatedGoods } from './checks/repeatedGoods';
export { type Finding, spokenFailure } from './checks/spokenFailure';
export { type UnboughtGoods, unboughtGround } from './checks/unboughtGoods';
export {
  endsPass,
  findLines,
  freeCount,
  type SentCount,
  type StockTakingTask,
  taskStates,
} from './counting/countTask';
export type { FreeLine } from './counting/freeLines';
export type { TaskLine } from './counting/goodsLines';
export { type DocumentStatus, documentStatus } from './documentStatus';
export { type CountedEntry, countKinds, keyFlag } from './entries/counting';
export {
  checkPicking,
  orderedText,
  type PickedEntry,
  type Picking,
  type PickingRecord,
  pickedAgainstOrder,
  pickedText,
  pickingKinds,
  preparedPicking,
} from './entries/picking';
export { handlerOf } from './handler';
export { fromPickedLine, toPickedLine } from './lines/adjustedLine';
export type { GoodsLine, SaleLine, StockLine } from './lines/goodsLine';
export { grossMargin, marginShare } from './lines/grossMargin';
export { getOrientedNote, getPromotionNote } from './lines/lineLabels';
export { recountSaleLine } from './lines/saleLine';
export { boxesOf, toDisplayLines } from './lines/toDisplayLines';
export { named } from './named';
export type { CustomerPromotion } from './promotions/promotionTypes';
export { storedCustomerHeld } from './sale/customerHeld';
export { accountOf, checkTerms } from './sale/customerTerms';
export { type DraftTerms, draftTerms, fromDraftTerms } from './sale/draftTerms';
export { emptySale } from './sale/emptySale';
export { type FundFeeSnapshot, withHeldMoney } from './sale/fundFeeSnapshot';
export { withLateDepartment } from './sale/headerChoices';
export { departmentProblem, sellerProblem, warehouseProblem } from './sale/headerProblems';
export { isUntouched } from './sale/isUntouched';
export { type NewSalesOrder, newOrderBody, newOrderTotals } from './sale/newOrder';
export { fromOneListSale, withCustomer } from './sale/oneListSale';
export { orderLineChecks } from './sale/orderLineChecks';
export {
  departmentOf,
  type SaleBody,
  type SaleLookups,
  saleBody,
  sentAccounts,
  sentAmount,
} from './sale/saleBody';
export type { SaleCompany } from './sale/saleCompany';
export {
  type CustomerTerms,
  salesmanDefault,
  type Warehouse,
  type Worker,
  warehouseDefault,
} from './sale/saleDefaults';
export { type SaleDocument, type SaleHeader, type StoredState, saleStyles } from './sale/saleDocument';
export {
  canPropose,
  changeSettlement,
  heldFunds,
  isBooked,
  paidWith,
  payPrepaid,
  proposedFunds,
  type SaleTotals,
} from './sale/saleFunds';
export { promotedAmounts, rounded, saleSums, withHeader } from './sale/saleSums';
export { fromStoredSale, type StoredSale } from './sale/storedSale';
export { fromWireLine, screenFields, toWireLines, unsentFields, type WireLine } from './sale/wireLine';
export { type InCart, isSameGoods } from './selection/cart';
export {
  emptyPurchase,
  type OrientedPayment,
  type PurchaseDocument,
  type PurchaseHeader,
} from './stock/purchaseDocument';
export { purchaseTotals, settledBy } from './stock/purchaseTotals';
export { shownLine } from './stock/shownLine';
export { stockLineChecks } from './stock/stockLineChecks';
