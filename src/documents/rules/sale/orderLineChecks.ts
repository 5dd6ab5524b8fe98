import {
  badDate,
  type LineCheck,
  laterThan,
  noBatch,
  noDate,
  noPrice,
  noQuantity,
} from '../checks/checkLines';

interface Wording {
  /** The price that the user typed; left out where he may not see any. */
  price?: Parameters<typeof noPrice>[0];
  noDate: string;
  badDate: string;
  /** How many days ahead a production date may lie. */
  daysAhead?: number;
}

/** What the lines of an order must hold; new and stored orders word it differently. */
export function orderLineChecks(words: Wording): readonly LineCheck[] {
  return [
    { fails: noQuantity, text: '没有填写数量' },
    ...(words.price ? [{ fails: noPrice(words.price), text: '没有填写价格' }] : []),
    { fails: noDate, text: words.noDate },
    { fails: badDate, text: words.badDate },
    { fails: laterThan(words.daysAhead ?? 0), text: '的生产日期不能大于今天！' },
    { fails: noBatch, text: '没有填写批次' },
  ];
}
