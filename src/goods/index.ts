export type { GeneralProduct } from './rules/generalProduct';
export type { GoodsItem } from './rules/goodsList';
export type { CompanyGoods } from './rules/goodsTypes';
