export type { PickingGoods } from './rules/picking/pickingGoods';
export type { StockTake, StockTakeTask } from './rules/taking/stockTake';
export type { StockTakingUnit, UnitGoods } from './rules/taking/unit';
