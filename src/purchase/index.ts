import './contract';

/** Purchase documents as they are also written without a network. */
export { fromDraft, offerOrder, orderDraft, type PurchaseDraft } from './rules/document/drafts';
export { emptyPurchase, type PurchaseDocument } from './rules/document/purchaseDocument';
export { fromStoredOrder, type StoredOrder } from './rules/document/storedPurchase';
export { newOrderBody } from './rules/order/newOrder';
export { waitingOrderRules, waitingOrderTotals } from './rules/order/waitingOrder';
export { returnBody, returnProblem, wrongInReturn } from './rules/purchaseReturn';
export { NewPurchaseEntry } from './screens/entry/NewPurchaseEntry';
export { PurchaseReturnForm } from './screens/entry/PurchaseReturnForm';
export { useFirstAccount } from './screens/entry/useFirstAccount';
export { usePurchase } from './screens/entry/usePurchase';
export { usePurchaseReturn } from './screens/entry/usePurchaseReturn';
