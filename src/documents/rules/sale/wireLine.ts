import { withNumbers, without } from '@/core/keys';
import { type NumberLike, randomString } from '@/core/numbers';
import type { GoodsLine, SaleLine } from '../lines/goodsLine';
import { countedAsSold } from '../lines/storedLine';

/** What the screen notes on a line. */
export const screenFields = [
  'key',
  'cateName',
  'value',
  'label',
  'purchaseScope',
  'baseNumber',
  'priceValue',
  'unitType',
  'unitValue',
  'basicNumberValue',
  'img',
  'imgUrl',
  'arrivePrice',
  'reflash',
  'maxUnit',
  'maxUnitNumber',
  'saleUnit',
  'saleUnitNumber',
  'saleUnitPrice',
  'productionPlace',
] as const;

/** What no stored line has: notes of the screen, and what belongs to the goods. */
export const unsentFields = [
  ...screenFields,
  'sumAmount',
  'newPrice',
  'discount',
  'totalId',
  'rangeId',
  'orderNumber',
  'stockNumber',
  'minRange',
  'maxRange',
  'indx',
  'onlineDate',
  'saleTimes',
  'step',
  'sgpbs',
  'batchEnable',
  'produceEnable',
  'gus',
] as const;

/** A sales line as stored: its sale unit travels as `basicUnit`, the price of that unit as `reservedNumber5`. */
export interface WireLine {
  goodsId: number;
  goodsName: string;
  basicUnit?: string | null;
  reservedNumber5?: NumberLike;
  [field: string]: unknown;
}

/** Lines without goods are not sent. */
export function toWireLines(
  lines: readonly SaleLine[],
  unsent: readonly string[] = unsentFields,
): WireLine[] {
  return lines
    .filter(({ goodsId }) => goodsId)
    .map((line) => ({
      ...without(line, unsent),
      goodsId: line.goodsId,
      goodsName: line.goodsName,
      basicUnit: line.saleUnit,
      reservedNumber5: line.saleUnitPrice || 0,
    }));
}

const codes = ['goodsId', 'gift', 'giftFrom', 'promotionId', 'promotionType', 'orientId', 'orientType'];

/** A stored line as the entry screens hold it. */
export function fromWireLine(stored: GoodsLine): SaleLine {
  const line = countedAsSold(withNumbers(stored, codes));
  return {
    ...line,
    // An empty field is sooner typed into than a 0.
    maxUnitNumber: line.maxUnitNumber || '',
    saleUnitNumber: line.saleUnitNumber || '',
    // Without a price the card would take that of the goods, for gifts too.
    saleUnitPrice: line.reservedNumber5 ?? 0,
    key: randomString(15),
  };
}
