export { conversionNum, conversionNumstr, getLargeAndLittleNumber, goodsNumStr } from './largestSplit';
export { converUnit, type LineField, sheetItemValueChange } from './lineEditing';
export { basicNumber2maxUintSaleUnit, maxUintSaleUnit2NumberStr, unitNumber2NumberStr } from './saleUnits';
export type { GoodsUnit, LineQuantity, StockBatch, UnitList } from './types';
export { getmaxUnit, madeWhole, unitNamed } from './unitList';
export { getDdwPrice, getUnitPrice, hjMoneyDdw, perUnit } from './unitPrices';
