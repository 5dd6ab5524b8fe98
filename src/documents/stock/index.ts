/** What the screens of purchase and stock documents share. */
export { MovedCard } from './MovedCard';
export { PricedStockCard, UnpricedStockCard } from './StockCard';
export { FixedPriceSuppliedCard, SuppliedCard } from './SuppliedCard';
export { SuppliedEntry } from './SuppliedEntry';
export { stockGoods } from './stockGoods';
export { stockLineFacts } from './stockLineFacts';
