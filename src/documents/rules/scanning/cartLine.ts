import { type NumberLike, numberOf, toFixed } from '@/core/numbers';
import { type GoodsUnit, getDdwPrice, unitNamed } from '@/core/units';
import { type GoodsLine, readGoods } from '../lines/goodsLine';
import { soldIn } from '../lines/saleLine';
import { wholeCount } from '../quantities/quantityRow';

/** What a supplier of the business circle offers. The same goods under another promotion or pre-payment is another one. */
export interface CircleGoods extends GoodsLine {
  brandId?: number | null;
  /** What the supplier has, in basic units. */
  stockNumber?: NumberLike;
  /** In lists of several suppliers: the company that offers it. */
  supplierCompanyId?: number;
}

/** One goods in the cart that the service keeps for a buyer at each supplier; `number` is in basic units. */
export interface CartLine extends CircleGoods {
  supplierId?: number;
  /** The buyer's own company, as the service names it. */
  customerCompanyId?: number;
}

/** The goods' units. The basic one costs what the row itself says; goods without a list have no other. */
export function unitsAtOwnPrice({
  gus,
  unit,
  price,
}: Pick<GoodsLine, 'gus' | 'unit' | 'price'>): GoodsUnit[] {
  const [basic = { unitName: unit ?? '', value: 1, unitPrice: price }, ...larger] = gus ?? [];
  return [{ ...basic, unitPrice: numberOf(price) ? price : basic.unitPrice }, ...larger];
}

export function readCircleGoods<Row extends CircleGoods>(row: Row) {
  return { ...readGoods(row), gus: unitsAtOwnPrice(row) };
}

function counted(line: CartLine, count: number | ''): CartLine {
  const { gus, saleUnit } = line;
  const unit = unitNamed(gus, saleUnit);
  return {
    ...line,
    saleUnitNumber: count,
    number: unit ? toFixed((unit.value || 1) * numberOf(count)) : 0,
    numberStr: `${count || 0}${saleUnit ?? ''}`,
  };
}

/** A new line starts at the goods' step, in the unit that the list prices. */
export function cartLineOf(row: CircleGoods, supplierId = row.supplierCompanyId): CartLine {
  const { barcode, batch, brandId, brandName, code, days, goodsId, goodsName, gus, norms } = row;
  const { orientId, orientNumber, orientType, packNorms, produceDate, promotionId, promotionType } = row;
  const { unit, stockNumber, price } = row;
  const count = row.step || 1;
  return {
    barcode,
    batch,
    brandId,
    brandName,
    code,
    days,
    goodsId,
    goodsName,
    gus,
    norms,
    orientId,
    orientNumber,
    orientType,
    packNorms,
    produceDate,
    promotionId,
    promotionType,
    unit,
    stockNumber,
    supplierId,
    gift: -1,
    giftFrom: 0,
    saleUnit: unit,
    saleUnitNumber: count,
    number: count,
    numberStr: `${count}${unit ?? ''}`,
    saleUnitPrice: price,
    price: getDdwPrice(price, unit, gus),
  };
}

export function countCart(line: CartLine, text: string): CartLine {
  return counted(line, wholeCount(text));
}

export function cartSoldIn(line: CartLine, unit: string): CartLine {
  return counted(soldIn(line, unit), wholeCount(`${line.saleUnitNumber ?? ''}`));
}
