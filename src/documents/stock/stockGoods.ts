import type { StockLine } from '../rules/lines/goodsLine';
import { stockCounts } from '../rules/quantities/stockQuantity';
import { StockCard } from './StockCard';

/** What the lists of bought and moved goods have in common. */
export const stockGoods = {
  Card: StockCard,
  recount: (line: StockLine): StockLine => ({ ...line, ...stockCounts(line) }),
};
