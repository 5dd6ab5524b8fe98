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
export { lineAmount, sumLines } from './amounts/sumLines';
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
export type { GoodsLine } from './lines/goodsLine';
export { getOrientedNote, getPromotionNote } from './lines/lineLabels';
export { boxesOf, toDisplayLines } from './lines/toDisplayLines';
export {
  type CustomerPromotion,
  type PromotionGift,
  type PromotionRange,
  promotionKind,
} from './promotions/promotionTypes';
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
export { type CustomerGoodsPrice, goodsToReprice, repriceLines } from './sale/repriceLines';
export {
  type CashAccount,
  named,
  type SaleBody,
  type SaleLookups,
  saleBody,
  sentAccounts,
} from './sale/saleBody';
export { changeSettlement, recompute, type SaleRules } from './sale/saleChanges';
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
export { fromWireLine, toWireLines, unsentFields, type WireLine } from './sale/wireLine';
export { type CartGoods, type InCart, isSameGoods } from './selection/cart';
