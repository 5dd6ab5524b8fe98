export { addStorage, inBackground, readJson, removeStorage, storage } from './keyValue';
export { loginAddStorage, loginoutRemoveStorage, readLoginRecord, signInCleanup } from './loginStorage';
export {
  getPrintDykd,
  getPrintLineWidth,
  getPrintSaleNumShow,
  initPrintDykd,
  lineWidthOf,
  setPrintDykd,
  setPrintSaleNumShow,
} from './printSettings';
