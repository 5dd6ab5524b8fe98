export type { PickingGoods } from './rules/picking/pickingGoods';
export type { StockTake, StockTakeTask } from './rules/taking/stockTake';
export type { StockTakingUnit, StockTakingUnitGoods } from './rules/taking/unit';
