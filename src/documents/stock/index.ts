/** What the screens of purchase and stock documents share. */
export { MovedCard } from './MovedCard';
export { PricedStockCard } from './StockCard';
export { SuppliedCard } from './SuppliedCard';
export { stockGoods } from './stockGoods';
export { stockLineFacts } from './stockLineFacts';
