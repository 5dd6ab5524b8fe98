import { type NumberLike, numberOf } from '@/core/numbers';
import {
  basicNumber2maxUintSaleUnit,
  getDdwPrice,
  getmaxUnit,
  getUnitPrice,
  maxUintSaleUnit2NumberStr,
  unitNumber2NumberStr,
} from '@/core/units';
import type { GoodsLine } from './goodsLine';

type Counts = Pick<GoodsLine, 'maxUnitNumber' | 'saleUnitNumber'>;
type Counted = Pick<GoodsLine, 'basicNumber' | 'numberStr' | 'number'>;

/** What a count of largest units and a count of the goods' sale unit come to. */
export function saleTotalsOf(goods: GoodsLine, counts: Counts): Counted {
  const { basicNumber, numberStr, number } = maxUintSaleUnit2NumberStr(
    goods.maxUnit,
    counts.maxUnitNumber,
    goods.saleUnit,
    counts.saleUnitNumber,
    goods.gus,
  );
  return { basicNumber, numberStr, number };
}

/** A special price holds for its own unit only. */
export function canSwitchUnit({ gus, promotionId, promotionType }: GoodsLine): boolean {
  return (gus?.length ?? 0) > 1 && !(promotionId && promotionType === 3);
}

/** The goods with another sale unit, at that unit's price. Its counts stay as they were typed. */
export function soldIn(goods: GoodsLine, saleUnit: string): GoodsLine {
  const { salePrice, basicPrice } = getUnitPrice(saleUnit, goods.gus);
  const largest = getmaxUnit(goods.gus).unitName;
  return {
    ...goods,
    saleUnit,
    saleUnitPrice: salePrice,
    price: basicPrice,
    maxUnit: saleUnit === largest ? '' : largest,
  };
}

export function pricedAt<Line extends GoodsLine>(line: Line, saleUnitPrice: NumberLike): Line {
  return { ...line, saleUnitPrice, price: getDdwPrice(saleUnitPrice, line.saleUnit, line.gus) };
}

/** The sale-unit fields that a line's basic quantity comes to; the text is there for every unit. */
function split({ saleUnit, basicNumber, gus }: GoodsLine): Partial<GoodsLine> {
  const fields = basicNumber2maxUintSaleUnit(saleUnit, basicNumber, gus);
  const numberStr = fields.numberStr ?? unitNumber2NumberStr(fields.saleUnit, fields.number, gus).numberStr;
  return { ...fields, numberStr };
}

function present(value: NumberLike): boolean {
  return value !== undefined && value !== null;
}

/** The line with the counts that its basic quantity comes to in its sale unit. */
export function recountSaleLine<Line extends GoodsLine>(line: Line): Line {
  const { saleUnitNumber, maxUnitNumber, number, numberStr } = split(line);
  return {
    ...line,
    saleUnitNumber: saleUnitNumber || '',
    maxUnitNumber: maxUnitNumber || '',
    number: number || '',
    numberStr: numberStr || '',
  };
}

/** A stored line with all its sale-unit fields. */
export function withSaleUnits(line: GoodsLine): GoodsLine {
  const { saleUnit, maxUnit, saleUnitPrice } = split(line);
  const price = present(line.saleUnitPrice) ? line.saleUnitPrice : saleUnitPrice;
  const units = { saleUnit: saleUnit || '', maxUnit: maxUnit || '' };
  // A gift that costs nothing has its price.
  const priced = numberOf(price) || line.gift === 1;
  return pricedAt({ ...recountSaleLine(line), ...units }, priced ? price : '');
}

/** The same for a line on its card, where what the user typed goes first. */
export function withMissingSaleUnits(line: GoodsLine): GoodsLine {
  const fields = split(line);
  return pricedAt(
    {
      ...line,
      saleUnit: line.saleUnit ?? fields.saleUnit,
      saleUnitNumber: line.saleUnitNumber ?? fields.saleUnitNumber,
      numberStr: line.numberStr ?? fields.numberStr,
      maxUnitNumber: line.maxUnitNumber ?? fields.maxUnitNumber,
      maxUnit: line.maxUnit ?? fields.maxUnit,
      number: line.number ?? fields.number,
    },
    line.saleUnitPrice ?? fields.saleUnitPrice ?? '',
  );
}

/** A goods that was just chosen: sold in its basic unit, without a quantity. */
export function newSaleLine(goods: GoodsLine): GoodsLine {
  const fields = basicNumber2maxUintSaleUnit(goods.unit, 0, goods.gus);
  const line = { ...goods, ...fields, basicNumber: 0 };
  return pricedAt(line, numberOf(fields.saleUnitPrice) ? fields.saleUnitPrice : '');
}
