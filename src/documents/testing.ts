/** Sample documents for the tests of every area. */

import type { SaleLine, StockLine } from './rules/lines/goodsLine';
import type { CustomerPromotion } from './rules/promotions/promotionTypes';
import type { SaleCompany, SaleDocument } from './rules/sale/saleDocument';

export const plainCompany: SaleCompany = {
  productionTime: false,
  batchEnable: false,
  saleDepartment: false,
  stockViewPrice: true,
  today: '2026-03-10',
};

const bottleAndCase = [
  { unitName: '瓶', value: 1, unitPrice: 2 },
  { unitName: '箱', value: 12, unitPrice: 24 },
];

let keys = 0;

/** A line sold in bottles; `fields` replaces what a case is about. */
export function bottles(
  basicNumber: number,
  saleUnitPrice: number,
  fields: Partial<SaleLine> = {},
): SaleLine {
  keys += 1;
  return {
    key: `k${keys}`,
    goodsId: keys,
    goodsName: '溪水',
    gus: bottleAndCase,
    unit: '瓶',
    saleUnit: '瓶',
    saleUnitPrice,
    price: saleUnitPrice,
    basicNumber,
    number: basicNumber,
    gift: 0,
    ...fields,
  };
}

/** An order that can be saved: 10 bottles at 10, paid on delivery. */
export function sampleOrder(fields: Partial<SaleDocument> = {}): SaleDocument {
  return {
    header: { merchantName: '阿娟便利店', companyWorkerId: 3, warehouseId: 1, departId: 2 },
    customerId: 8,
    account: {},
    promotions: [],
    saleStyle: 1,
    settlement: 2,
    departmentLocked: false,
    invoice: false,
    accounts: [],
    sales: [bottles(10, 10)],
    returns: [],
    gifts: [],
    promotionGifts: [],
    ...fields,
  };
}

/** A bought line, counted and priced in bottles. */
export function boughtBottles(
  basicNumber: number | string,
  price: number | string,
  fields: Partial<StockLine> = {},
): StockLine {
  keys += 1;
  const goods = { goodsId: keys, goodsName: '溪水', gus: bottleAndCase, unit: '瓶' };
  return { key: `k${keys}`, ...goods, basicNumber, basicNumberValue: basicNumber, price, gift: 0, ...fields };
}

/** Takes money off the goods sold under it. Two of its ranges overlap. */
export const cut: CustomerPromotion = {
  id: 5,
  name: '满减',
  type: 1,
  ranges: [
    { id: 1, minValue: 0, maxValue: 100, promotionValue: 5 },
    { id: 2, minValue: 100, maxValue: 200, promotionValue: 15 },
    { id: 3, minValue: 150, maxValue: 300, promotionValue: 20 },
  ],
};
export const underCut = { promotionId: 5, promotionType: 1 };
