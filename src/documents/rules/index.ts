/** The plain rules of business documents, without anything that draws or asks the service. */
export type { PlatformGoods, PriceEntry } from '../goodsLists/basketGoods';
export {
  type AccountRow,
  accountRow,
  type BusinessAccountEntry,
  type CashAccount,
  type CashRows,
  type CustomerAccount,
  type DocumentAmounts,
  hideCash,
  isPrepaid,
  settlementMode,
  showCash,
} from './amounts/money';
export {
  customerBalance,
  type FundFees,
  feeShare,
  moneyFigures,
  proposeFundFees,
} from './amounts/moneyFigures';
export { costsItsLines, priceChange, saleAmount, stockAmount, sumLines } from './amounts/sumLines';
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
  repeatedGoods,
  type WrongLines,
  wrongLines,
} from './checks/checkLines';
export {
  asShown,
  checkAccounts,
  checkBalance,
  checkBooked,
  checkLimits,
  checkRefund,
  type MoneyWords,
  moneyLabels,
  movesTooMuch,
  refundFault,
} from './checks/checkMoney';
export {
  type DocumentField,
  type Finding,
  type Found,
  type SaveProblem,
  spokenFailure,
} from './checks/spokenFailure';
export { type UnboughtGoods, unboughtGround } from './checks/unboughtGoods';
export {
  type CountQuery,
  endsPass,
  findLines,
  freeCount,
  type SentCount,
  type SentCounts,
  type StockTakingTask,
  taskStates,
} from './counting/countTask';
export type { FreeLine } from './counting/freeLines';
export type { TaskLine } from './counting/goodsLines';
export { type CountedEntry, countKinds, isEmptied, keyFlag } from './datedRows/counting';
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
} from './datedRows/picking';
export { type DocumentStatus, documentStatus } from './documentStatus';
export { fromPickedLine, toPickedLine } from './lines/adjustedLine';
export { type GoodsLine, goodsRowKey, readGoods, type SaleLine, type StockLine } from './lines/goodsLine';
export { getOrientedNote, getPromotionNote } from './lines/lineLabels';
export { grossMargin, marginShare } from './lines/linePrice';
export { canSwitchUnit, recountSaleLine, soldIn } from './lines/saleLine';
export { linesWithout, type SentLine } from './lines/sentLines';
export { boxesOf, countedAsSold, toDisplayLines, unitsWhenSold } from './lines/storedLine';
export { type Handled, handlerOf, named } from './named';
export { reachedPromotions } from './promotions/applyPromotions';
export type { CustomerPromotion, PromotionGift } from './promotions/promotionTypes';
export { numberText } from './quantities/quantityRow';
export { orderQuantity } from './quantities/saleQuantity';
export { type NewSalesOrder, newOrderBody, newOrderTotals } from './sale/newOrder';
export { enteredAmount, type SaleBody, saleBody, sentAccounts, sentAmount } from './sale/saleBody';
export {
  accountOf,
  type CustomerTerms,
  checkTerms,
  storedCustomerHeld,
  withCustomerOnly,
} from './sale/saleCustomer';
export {
  emptySale,
  type SaleCompany,
  type SaleDocument,
  type SaleHeader,
  type StoredState,
  saleStyles,
} from './sale/saleDocument';
export {
  type DraftRest,
  type DraftTerms,
  draftRest,
  draftTerms,
  fromDraftRest,
  fromDraftTerms,
} from './sale/saleDraft';
export {
  canPropose,
  changeSettlement,
  type FundFeeSnapshot,
  heldFunds,
  isBooked,
  paidAsProposed,
  paidWith,
  payPrepaid,
  proposedFunds,
  type SaleTotals,
  takesCash,
  takesDiscount,
  withHeldMoney,
} from './sale/saleFunds';
export {
  departmentOf,
  departmentProblem,
  noDepartment,
  type SaleLookups,
  type SignedInWorker,
  salesmanDefault,
  sellerProblem,
  type Warehouse,
  type Worker,
  warehouseDefault,
  warehouseOf,
  warehouseProblem,
  withLateDepartment,
} from './sale/saleHeader';
export { orderLineChecks } from './sale/saleLines';
export { isUntouched, promotedAmounts, rounded, saleSums, withHeader } from './sale/saleSums';
export { fromOneListSale, fromStoredSale, type StoredSale } from './sale/storedSale';
export { fromWireLine, screenFields, toWireLines, unsentFields, type WireLine } from './sale/wireLine';
export {
  type CartLine,
  type CircleGoods,
  cartLineOf,
  cartSoldIn,
  countCart,
  readCircleGoods,
  unitsAtOwnPrice,
} from './scanning/cartLine';
export type { ScanMode } from './scanning/mergeScanned';
export { type InBasket, isSameGoods } from './selection/basket';
export { recountedUnseen, shownLine } from './stock/shownLine';
export { stockLineChecks } from './stock/stockLineChecks';
export type { SuppliedRules } from './stock/suppliedLines';
