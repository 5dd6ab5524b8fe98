export { addStorage, inBackground, readJson, removeStorage, storage } from './keyValue';
export { loginAddStorage, loginoutRemoveStorage, readLoginRecord, signInCleanup } from './loginStorage';
export {
  getPrintDykd,
  getPrintLineWidth,
  getPrintSaleNumShow,
  initPrintDykd,
  lineWidthOf,
  type SaleNumberMode,
  setPrintDykd,
  setPrintSaleNumShow,
} from './printSettings';
