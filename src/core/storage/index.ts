export { forgetUser, unsentRecords } from './forgetUser';
export { addStorage, inBackground, leaveStorage, readJson, removeStorage, storage } from './keyValue';
export { loginAddStorage, loginoutRemoveStorage, readLoginRecord } from './loginStorage';
export { ofOneUser, sameUser } from './ofOneUser';
export {
  getPrintDykd,
  getPrintLineWidth,
  getPrintSaleNumShow,
  initPrintDykd,
  lineWidthOf,
  setPrintDykd,
  setPrintSaleNumShow,
} from './printSettings';
export type { StorageKey } from './storedKeys';
