export { deleteDocument, showDocument, storeDocument, unauditDocument } from './answers';
export { balance, owedOf } from './balances';
export { sum } from './bills';
export { documentsOf, type Entering, findDocument } from './documents';
export { availableStock } from './goodsMoves';
export { goodsRow, linesOf } from './goodsRows';
export type { KindName } from './kinds';
export {
  type Asked,
  headerOf,
  listDocuments,
  pageOfDocuments,
  searchDocuments,
  total,
} from './lists';
export { removeDocument, saveDocument } from './orders';
export { customerAccount, lackOfFees, settledOn, supplierAccount } from './partners';
export { post, unpost } from './post';
export { prepaidOf, prepaidToSuppliers } from './prepaid';
export { printedHeader } from './printedHeader';
export { statementSums } from './statements';
export { type StockRow, stockOf } from './stock';
export type { BookDocument } from './types';
