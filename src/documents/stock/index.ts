/** What the screens of purchase and stock documents share. */
export { MovedCard } from './MovedCard';
export { StockCard } from './StockCard';
export { stockGoods } from './stockGoods';
export { stockLineFacts } from './stockLineFacts';
