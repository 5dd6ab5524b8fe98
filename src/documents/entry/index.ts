/** The frame in which sales documents are written. */
export { SaleEntry } from './SaleEntry';
export type { SaleEntrySettings, SalePage } from './saleEntrySettings';
export { takeHeaderChoice } from './takeHeaderChoice';
export { takeCustomer, useSaleCustomer } from './useSaleCustomer';
export { type LoadedLookups, useSaleLookups } from './useSaleLookups';
export { type SaleWork, useSaleWork } from './useSaleWork';
