/** What the screens of all sales documents share. */
export { AdjustmentCard } from './AdjustmentCard';
export { NewOrderEntry } from './NewOrderEntry';
export { fundsKeptAs, openingFunds, outboundFunds } from './openingFunds';
export { SaleCard } from './SaleCard';
export * from './SaleHeader';
export { CustomerBar } from './SaleHeader';
export * from './SaleSettlement';
export { saleCompany } from './saleCompany';
export { givenGoods, goodsFilter, returnedGoods, soldGoods } from './saleGoods';
export { useNewOrder } from './useNewOrder';
export { useCustomerTerms, usePartnerAnswer, useSaleCustomer } from './useSaleCustomer';
export { type SaleWork, useGiftsFollowSales, useSaleWork } from './useSaleWork';
