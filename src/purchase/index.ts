import './contract';

/** Purchase documents as they are also written without a network. */
export { fromDraft, offerOrder, orderDraft, type PurchaseDraft } from './rules/drafts';
export { newOrderBody } from './rules/newOrder';
export { emptyPurchase, type PurchaseDocument } from './rules/purchaseDocument';
export { returnBody, returnProblem, wrongInReturn } from './rules/purchaseReturn';
export { fromStoredOrder, type StoredOrder } from './rules/storedPurchase';
export { waitingOrderRules, waitingOrderTotals } from './rules/waitingOrder';
export { NewPurchaseEntry } from './screens/entry/NewPurchaseEntry';
export { PurchaseReturnForm } from './screens/entry/PurchaseReturnForm';
export { useFirstAccount } from './screens/entry/useFirstAccount';
export { usePurchase } from './screens/entry/usePurchase';
export { usePurchaseReturn } from './screens/entry/usePurchaseReturn';
