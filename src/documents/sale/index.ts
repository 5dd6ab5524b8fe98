/** What the screens of all sales documents share. */
export { AdjustmentCard } from './AdjustmentCard';
export { CustomerBar } from './CustomerBar';
export { NewOrderEntry } from './NewOrderEntry';
export { fundsKeptAs, openingFunds, outboundFunds } from './openingFunds';
export { SaleCard } from './SaleCard';
export * from './SaleHeader';
export * from './SaleSettlement';
export { saleCompany } from './saleCompany';
export { givenGoods, goodsFilter, returnedGoods, soldGoods } from './saleGoods';
export { useCustomerAnswer, useCustomerTerms } from './useCustomerAnswer';
export { useGiftsFollowSales } from './useGiftsFollowSales';
export { useNewOrder } from './useNewOrder';
export { useSaleCustomer } from './useSaleCustomer';
export { type SaleWork, useSaleWork } from './useSaleWork';
